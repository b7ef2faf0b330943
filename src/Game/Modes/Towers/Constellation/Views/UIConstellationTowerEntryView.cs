/*
 * Keeps the tower's banner on the big map showing the coin count, redrawn whenever the currency
 * message arrives, and opens the tower's main window on entry.
 */
namespace Game.Modes.Towers;

/// <summary>The constellation tower's banner, with today's coins.</summary>
public sealed class UIConstellationTowerEntryView : BigMapEntry
{
    public UIConstellationTowerEntryView(UIBigMapBanner banner)
        : base(banner) => MSG_LORD_REFRESH_CURRENCY.Listen(banner.Scope, OnRefreshLocalization);

    protected override bool HasRedpoint => ConstellationTowerProxy.GetInstance().ShowRed();

    public override void OnRefreshLocalization() =>
        Banner.ShowRank("货币名称key1083", ConstellationTowerProxy.GetInstance().CoinText, "icon-cur-constellation");

    protected override void OnEnter()
    {
        UIManager.GetInstance().Open<UIConstellationTowerMainView>();
        // DayOfWeek counts from Sunday as 0, so a Wednesday is reported as 3.
        BIEventHelper.SendEvent("Cchallenge_join", ("ChallengeDay", $"{(int)TimeHelper.GetCurrentDateTime().DayOfWeek}"));
    }
}
