/*
 * Asks for a last confirmation and then sends the request. Without a member's Uid in the model,
 * Confirm sends a quit for the player; with one, it sends the appointment given by ActionID. After
 * an appointment the view closes itself and the choice before it, asks for the members anew, and
 * only then posts the update that redraws the open union screens.
 */
namespace Game.Union;

/// <summary>Asks once more before a member's job changes, or before the player leaves or dissolves the union.</summary>
public sealed class UIUnionSubAppointView : UIBaseView<UIUnionSubAppointComponents, UIUnionSubAppointModel>
{
    /// <summary>
    /// Indexed by ActionID, so the order must follow the numbers of UnionJob; a number outside 0 to
    /// 3 throws unless Quit or Dissolve is set.
    /// </summary>
    private static readonly string[] Questions = ["联盟本地化key28", "联盟本地化key50", "联盟本地化key51", "联盟本地化key29"];

    private static UnionProxy Union => UnionProxy.GetInstance();

    private static UIManager Views => UIManager.GetInstance();

    public override UIModel CreateSample()
    {
        Union.ShowSample();
        return new UIUnionSubAppointModel { PeopleData = Union.playerList[^1], ActionID = (int)UnionJob.Quit };
    }

    protected override void OnLoadedFunction()
    {
        Ui.Confirm.Clicked.Add(Confirm);
        Ui.Quit.Clicked.Add(CloseSelf);
    }

    protected override void OnOpenFunction() => MSG_UNION_QUIT.Listen(OpenScope, CloseSelf);

    protected override void RefreshLocalizationFunction()
    {
        var question = Model.Quit ? "联盟本地化key54" : Model.Dissolve ? "联盟本地化key53" : Questions[Model.ActionID];
        Ui.Info.Format(question, NickName.Literal(Model.PeopleData?.Look().DisplayName ?? ""));
        Ui.Confirm.Wear(Model.ActionID is (int)UnionJob.SecLeader or (int)UnionJob.Member ? "confirm" : "danger");
    }

    private void Confirm()
    {
        // Leaving and dissolving send the same request; the view then closes on MSG_UNION_QUIT,
        // not here.
        if (Model.PeopleData is not { Uid: { } uid })
        {
            Union.RequestUnionQuit();
            return;
        }

        Union.ReqUnionInfo_Appoint(uid, (UnionJob)Model.ActionID, () =>
        {
            CloseSelf();
            Views.Close<UIUnionAppointView>();
            Union.ReqUnionPlayerList(GameRequest.Poll, _ =>
            {
                // The player's own job may have changed with the appointment, and a mere Member
                // has nothing left to do on the managing screen.
                if (Union.self?.Job == UnionJob.Member)
                {
                    Views.Close<UIUnionMembersView>();
                }

                MSG_ACTIVITY_UNION_UPDATE_INFO.Post();
            });
        });
    }
}
