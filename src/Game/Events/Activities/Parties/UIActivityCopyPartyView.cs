namespace Game.Events.Activities;

/// <summary>The dungeon party's shop.</summary>
public sealed class UIActivityCopyPartyView : PartyShopView
{
    protected override string SampleActivity => ActivityIds.BalloonParty;

    protected override PartyShop Shop => ActivityCopyPartyProxy.GetInstance().Shop;

    protected override string HelpKey => "activity_balloons_help";

    protected override IEnumerable<(int Source, int Currency, string NameKey, long Cap)> Sources => ActivityCopyPartyProxy.GetInstance()
        .CoinLimitDic.Select(coin => (coin.Key, coin.Key, CurrencyHelper.GetCurrencyNameKey(coin.Key)!, (long)coin.Value));

    protected override void ReportOpened(int activityID) => BIEventHelper.SendEnterCopyParty(activityID);

    protected override void OnCtorFunction() =>
        TopBarModel.ShowTokenIDs = [GameConstants.CURRENCY_TYPE_ACTIVITY_COPY_PARTY_1, GameConstants.CURRENCY_TYPE_ACTIVITY_COPY_PARTY_2];
}
