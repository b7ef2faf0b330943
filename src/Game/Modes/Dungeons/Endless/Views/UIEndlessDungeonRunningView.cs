/*
 * Fits the shared team view to the endless dungeon by supplying its team from the proxy and a
 * warning before leaving.
 */
namespace Game.Modes.Dungeons;

/// <summary>The team during a fight in the endless dungeon.</summary>
public sealed class UIEndlessDungeonRunningView : UITeamRunningView
{
    protected override IReadOnlyList<int> Team => EndlessDungeonProxy.GetInstance().GetRoleIds();

    protected override bool AsksBeforeLeaving => true;

    protected override string LeaveWarningKey => "endless_leave_warning";

    protected override bool ShowsNames => true;

    /// <summary>
    /// Overwrites the proxy's own team with the first roles of the table, up to MaxRoleCount, and
    /// saves it. The view needs no model, hence null.
    /// </summary>
    public override UIModel? CreateSample()
    {
        EndlessDungeonProxy.GetInstance().UIRoleIDs.Clear();
        EndlessDungeonProxy.GetInstance().UIRoleIDs.AddRange(RoleTableDatas.GetInstance().RoleIDs.Take(EndlessDungeonProxy.MaxRoleCount));
        EndlessDungeonProxy.GetInstance().SaveToRts();
        return null;
    }

    protected override void OnOpenFunction()
    {
        MSG_UI_SWITCH_MIAN_ALL_TOOGLE_OFF.Post();
        base.OnOpenFunction();
    }

    protected override void GiveUp()
    {
        MSG_LEVEL_TRY_EXIT.Post();
        // Opened without a model, so the default applies: no win is shown and the team already
        // stands in its place.
        UIManager.GetInstance().Open<UIEndlessDungeonMainView>();
    }
}
