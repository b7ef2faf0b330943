/*
 * Gives the shared team panel the selected tower's lineup and each fighter's own power; giving up
 * posts the exit message first, then leads back to the tower's window.
 */
namespace Game.Modes.Towers;

/// <summary>The lineup during a battle in a constellation's tower.</summary>
public sealed class UIConstellationTowerRunningView : UITeamRunningView
{
    protected override IReadOnlyList<int> Team => Tower.GetRoleIds(Tower.seletedType);

    private static ConstellationTowerProxy Tower => ConstellationTowerProxy.GetInstance();

    protected override string NoteOf(int place) => UIHelper.FormatAmount(RoleProxy.GetInstance().GetAllPvpPower([Fighters[place]]));

    protected override void GiveUp()
    {
        MSG_LEVEL_TRY_EXIT.Post();
        UIConstellationTowerMainView.Return();
    }
}
