using static Game.Events.Activities.ActivityCrazyPartyProxy;

namespace Game.Events.Activities;

/// <summary>The cookie party's shop.</summary>
public sealed class UIActivityCrazyPartyView : PartyShopView
{
    protected override string SampleActivity => ActivityIds.CookieParty;

    protected override PartyShop Shop => ActivityCrazyPartyProxy.GetInstance().Shop;

    protected override string HelpKey => "疯狂派对帮助描述1";

    protected override IEnumerable<(int Source, int Currency, string NameKey, long Cap)> Sources =>
    [
        ((int)CookieObtainAway.OnHook, Cookie, "获取上限tips文字1", CapOf(CookieObtainAway.OnHook)),
        ((int)CookieObtainAway.Mining, Cookie, "获取上限tips文字2", CapOf(CookieObtainAway.Mining)),
    ];

    protected override void ReportOpened(int activityID) => BIEventHelper.SendEnterCreazyParty(activityID);

    protected override void OnCtorFunction() => TopBarModel.ShowTokenIDs = [GameConstants.CURRENCY_TYPE_DIAMOND, Cookie];
}
