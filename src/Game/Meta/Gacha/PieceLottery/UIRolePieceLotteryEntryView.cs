namespace Game.Meta;

/// <summary>The lottery's banner on the big map.</summary>
public sealed class UIRolePieceLotteryEntryView(UIBigMapBanner banner) : BigMapEntry(banner)
{
    protected override bool HasRedpoint => RolePieceLottery.HasNews();

    [GameStep(GamePhase.Start, 20)]
    internal static void LightTheMainTab() => MainTabRedpoints.GetInstance().Add(MainTab.BigMap, RolePieceLottery.HasNews);

    protected override void OnEnter() => UIManager.GetInstance().Open<UIRolePieceLotteryView>();
}
