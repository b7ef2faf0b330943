/*
 * Lets the player tap heroes into and out of a list held by the team store. Opening loads the
 * stored team; a tap on a place or a card goes through the same toggle, which edits the list and
 * redraws the board. Saving writes the team, equips its first hero and posts the level restart,
 * but only after a change; the views close either way.
 */
namespace Game.Roles;

/// <summary>Chooses the team of the main levels. Saving makes its first hero the current one and restarts the level.</summary>
public sealed class UIChooseRoleView : UIBaseView<UIChooseRoleComponents, UIChooseRoleModel>
{
    /// <summary>
    /// The last open entry decides the place count, even if an earlier one is closed: none open
    /// gives -1 + 2 = 1 place, TeamSlot3 gives 1 + 2 = 3.
    /// </summary>
    private static readonly string[] FurtherPlaces = [SystemIds.TeamSlot2, SystemIds.TeamSlot3, SystemIds.TeamSlot4];

    private bool _isChanged;

    /// <summary>As many places as the player has unlocked.</summary>
    protected override UIChooseRoleModel DefaultModel => new(Array.FindLastIndex(FurtherPlaces, SystemManagement.IsSystemOpen) + 2);

    private static ChooseRoleProxy Store => ChooseRoleProxy.GetInstance();

    private static List<int> Team => Store.UIRoleIDs;

    private int Places => Math.Min(Model.MaxRoleCount, ChooseRoleProxy.MaxRoleCount);

    public override UIModel CreateSample()
    {
        RoleSamples.GrowHeroes();
        return new UIChooseRoleModel(ChooseRoleProxy.MaxRoleCount);
    }

    protected override void OnLoadedFunction()
    {
        Ui.Board.PlaceTapped.Add(Toggle);
        Ui.Board.Cards.CardTapped.Add(card => Toggle(card.RoleID));
        Ui.Save.Clicked.Add(OnClickSave);
    }

    protected override void OnOpenFunction()
    {
        Store.LoadFromRts();
        _isChanged = false;
        Refresh();
        Ui.Board.Cards.PlayEntrance();
    }

    private void Refresh()
    {
        Ui.Board.ShowPlaces(Team, Places);
        Ui.Board.Cards.Show(RoleRoster.ByGrowth(), card =>
        {
            card.IsChosen = Team.Contains(card.State.RoleID);
            card.IsFighting = card.State.RoleID == RoleProxy.GetInstance().CurrentRoleID;
        });
    }

    private void Toggle(int roleID)
    {
        if (Team.Contains(roleID))
        {
            // Removal needs a second hero, so a tap cannot empty the team and a changed team has
            // the Team[0] that saving equips.
            _isChanged |= Team.Count > 1 && Team.Remove(roleID);
        }
        else if (Team.Count < Places && RoleProxy.GetInstance().IsOwnThisRole(roleID))
        {
            Team.Add(roleID);
            _isChanged = true;
        }

        Refresh();
    }

    private void OnClickSave()
    {
        if (_isChanged)
        {
            _isChanged = false;
            Store.SaveToRts();
            SystemsManager.GetInstance().roleSystem.EquipRole(Team[0]);
            MSG_ROLE_TEAM_CHANGED.Post();
            MSG_LEVEL_GOTO_EPISODE_SEQUENTIAL.Post(LevelHelper.GetInstance().CurrentEpisodeIDOfMainType, Store.GetRoleIds());
        }

        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
    }
}
