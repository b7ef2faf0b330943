/*
 * Lets the player pick a team for one battle and starts it. The draft is made once on loading and
 * is given the period's chosen heroes at each opening. Entering saves, confirms the draft and then
 * posts the battle with its level and attackers.
 */
namespace Game.Modes.Manor;

/// <summary>Chooses the team for a battle of the manor's ladder. Only entering the battle keeps it.</summary>
public sealed class UIManorChooseRoleView : UIBaseView<UIManorChooseRoleComponents, UIManorChooseRoleModel>
{
    private const int NoArticle = -1;

    private TeamDraft _team = null!;

    private static ManorProxy.Helper Period => ManorProxy.CurrentStorageHelper;

    public override UIModel CreateSample()
    {
        // Grows the heroes first, so the sample has some to choose from.
        RoleSamples.GrowHeroes();
        ManorSample.Square(ManorItemLogicType.StartingPoint);
        return new UIManorChooseRoleModel(ManorBuildingChallenge.Offered.LevelID);
    }

    protected override void OnLoadedFunction()
    {
        _team = new TeamDraft(Ui.Board, ManorProxy.MaxRoleCount)
        {
            Decorate = card => card.IsFighting = card.State.RoleID == RoleProxy.GetInstance().CurrentRoleID,
        };
        Ui.Enter.Clicked.Add(OnClickEnter);
    }

    protected override void OnOpenFunction()
    {
        // Must come before Edit, which works on the role IDs loaded here.
        Period.LoadFromRts();
        _team.Edit(Period.UIRoleIDs);
    }

    private void OnClickEnter()
    {
        Period.SaveToRts();
        // An unconfirmed draft starts no battle and leaves the view open.
        if (_team.Confirm())
        {
            MSG_GAMESTATE_GOTO_SLIME_MANOR_WAR.Post(Model.LevelID, NoArticle, [.. Period.AttackRoleIDs]);
        }
    }
}
