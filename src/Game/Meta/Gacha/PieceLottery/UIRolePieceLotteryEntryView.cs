/*
 * Opens the lottery from its banner, and feeds the one rule in RolePieceLottery.GetPoint to both
 * the banner and the big map tab, so their redpoints agree.
 */
namespace Game.Meta;

/// <summary>The lottery's banner on the big map.</summary>
public sealed class UIRolePieceLotteryEntryView(UIBigMapBanner banner) : BigMapEntry(banner)
{
    protected override RedpointNode.ePointType? Point => RolePieceLottery.GetPoint();

    [GameStep(GamePhase.Start, 20)]
    internal static void LightTheMainTab() => MainTabRedpoints.GetInstance().Add(MainTab.BigMap, RolePieceLottery.GetPoint);

    protected override void OnEnter() => UIManager.GetInstance().Open<UIRolePieceLotteryView>();
}
