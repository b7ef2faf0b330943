/*
 * Lets an officer pick a new job for one member and passes the pick on to be confirmed. IsOffered
 * decides which jobs get a row, Choose stores the tapped one in _action, and ShowConfirm keeps the
 * button in step with it. No change is requested here: the button opens UIUnionSubAppointView,
 * which does that.
 */
namespace Game.Union;

/// <summary>What an officer may do with one member: a choice, which is then asked about once more.</summary>
public sealed class UIUnionAppointView : UIBaseView<UIUnionAppointComponents, UIUnionAppointModel>
{
    private UnionJob? _action;

    private static UnionProxy Union => UnionProxy.GetInstance();

    private static bool HasFreeOffice => Union.GetJobCount() < UnionTableDatas.MaxViceLeaders;

    public override UIModel CreateSample()
    {
        Union.ShowSample();
        return new UIUnionAppointModel(Union.playerList[^1]);
    }

    /// <summary>
    /// The cast throws on null, so it relies on ShowConfirm, which gives the button a reason to
    /// rest while nothing is chosen.
    /// </summary>
    protected override void OnLoadedFunction() => Ui.Confirm.Clicked.Add(() => UIManager.GetInstance().Open<UIUnionSubAppointView>(
        new UIUnionSubAppointModel { PeopleData = Model.PeopleData, ActionID = (int)_action! }));

    protected override void OnOpenFunction()
    {
        MSG_UNION_QUIT.Listen(OpenScope, CloseSelf);
        _action = IsOffered(UnionJob.Leader) ? UnionJob.Leader : null;
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Member.Refresh(Model.PeopleData);
        Ui.Actions.Show([.. Enum.GetValues<UnionJob>().Where(IsOffered)], (option, action) =>
        {
            // Choose finds the tapped row by this name, so both must build it alike, as in
            // MakeSecLeader.
            option.Root.Name = $"Make{action}";
            option.Root.Clicked.Set(() => Choose(action));
            option.Flag.Active = false;
            option.Words.Format($"union_action_{(int)action}", Union.GetJobCount(), UnionTableDatas.MaxViceLeaders);
        });
        ShowConfirm();
    }

    private bool IsOffered(UnionJob action) => action != Model.PeopleData.Job && action switch
    {
        UnionJob.Leader => Union.May(UnionActionType.MakeOverLeader),
        UnionJob.SecLeader => Union.self?.Job == UnionJob.Leader,
        _ => true,
    };

    private void Choose(UnionJob action)
    {
        _action = action;
        foreach (var option in Ui.Actions)
        {
            option.Flag.Active = option.Root.Name == $"Make{action}";
        }

        ShowConfirm();
    }

    /// <summary>
    /// SecLeader can be chosen while its offices are full, but the button then rests with that
    /// reason.
    /// </summary>
    private void ShowConfirm() => Ui.Confirm.RestsFor(
        _action == null ? "rest_choose" : _action == UnionJob.SecLeader && !HasFreeOffice ? "union_no_office" : null);
}
