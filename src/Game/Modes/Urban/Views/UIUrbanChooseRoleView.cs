/*
 * Drafts a team on the board from the run's saved roles, keeps fallen ones out of it, and posts
 * the battle with the result.
 */
namespace Game.Modes.Urban;

/// <summary>Picks who fights a monster of the map, in turn. The team is only kept when the battle is entered.</summary>
public sealed class UIUrbanChooseRoleView : UIBaseView<UIUrbanChooseRoleComponents, UIUrbanChooseRoleModel>
{
    private TeamDraft _team = null!;

    private static UrbanActivatingChapterProxy Run => UrbanActivatingChapterProxy.GetInstance();

    public override UIModel CreateSample() => new UIUrbanChooseRoleModel(Rows<UrbanChapterItem>.All[0].Levels[0], itemID: 0);

    protected override void OnLoadedFunction()
    {
        // False sorts before true, so owned roles that can fight come first, then owned fallen
        // ones, then roles not owned; within each group the growth order stays.
        _team = new TeamDraft(Ui.Board, UrbanActivatingChapterProxy.MaxRoleCount)
        {
            Candidates = () => RoleRoster.ByGrowth().OrderBy(role => (!role.IsOwned, Run.HasRoleDead(role.RoleID))),
            Decorate = card => card.IsFallen = Run.HasRoleDead(card.State.RoleID),
            MayFight = roleID => !Run.HasRoleDead(roleID),
        };
        Ui.Enter.Clicked.Add(OnClickEnter);
    }

    protected override void OnOpenFunction()
    {
        Run.TrimDeadRoles();
        _team.Edit(Run.GetRoleIds());
    }

    private void OnClickEnter()
    {
        // Saved before the message is posted, since that takes the team from Run.GetRoleIds and
        // not from the draft.
        Run.SaveToRts(_team.RoleIDs);
        if (_team.Confirm())
        {
            MSG_GAMESTATE_GOTO_SLIME_WAR.Post(Model.LevelID, Model.ItemID, Run.GetRoleIds());
        }
    }
}
