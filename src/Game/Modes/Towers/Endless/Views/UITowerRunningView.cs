/*
 * Supplies the shared team view with the tower's stored team and what each place serves. Giving up
 * takes the skills off as Left, then asks to exit the level and returns to the tower.
 */
namespace Game.Modes.Towers;

/// <summary>The team during a fight in the endless tower.</summary>
public sealed class UITowerRunningView : UITeamRunningView
{
    protected override IReadOnlyList<int> Team => TowerProxy.GetInstance().GetRoleIds();

    protected override string EmptyNote => Localization.Format("爬塔弱点本地化10");

    protected override string NoteOf(int place) => TowerSystem.GetInstance().DescribePlace(place);

    protected override void GiveUp()
    {
        TowerSystem.GetInstance().UnEquipSkill(TowerResult.Left);
        MSG_LEVEL_TRY_EXIT.Post();
        UIManager.GetInstance().Open<UITowerMainView>();
    }
}
