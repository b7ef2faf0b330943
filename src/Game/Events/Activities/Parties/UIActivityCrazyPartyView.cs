/*
 * Fills the party shop screen with the cookie party's proxy, its two capped ways of earning
 * cookies and its own words for each tab.
 */
using static Game.Events.Activities.ActivityCrazyPartyProxy;

namespace Game.Events.Activities;

/// <summary>The cookie party's shop.</summary>
public sealed class UIActivityCrazyPartyView : PartyShopView
{
    protected override string SampleActivity => ActivityIds.CookieParty;

    protected override IPartyShop Shop => Party;

    /// <summary>
    /// Both rows show the same currency but have a count and a cap of their own, keyed by
    /// CookieObtainAway. UpperLimitDic must hold both keys whenever the view refreshes.
    /// </summary>
    protected override IEnumerable<(int Source, int Currency, string NameKey, long Cap)> Sources =>
    [
        ((int)CookieObtainAway.OnHook, Cookie, "获取上限tips文字1", Party.UpperLimitDic[CookieObtainAway.OnHook]),
        ((int)CookieObtainAway.Mining, Cookie, "获取上限tips文字2", Party.UpperLimitDic[CookieObtainAway.Mining]),
    ];

    private static ActivityCrazyPartyProxy Party => ActivityCrazyPartyProxy.GetInstance();

    protected override string WordsKey(int tab) => tab == 0 ? "疯狂派对宣传图文字1" : "疯狂派对宣传图文字2";

    protected override void ReportOpened(int activityID) => BIEventHelper.SendEnterCreazyParty(activityID);

    /// <summary>
    /// The token list is fixed, so it can be set at construction without asking the proxy.
    /// </summary>
    protected override void OnCtorFunction() => TopBarModel.ShowTokenIDs = [GameConstants.CURRENCY_TYPE_DIAMOND, Cookie];
}
