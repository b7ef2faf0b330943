/*
 * Fills the party shop screen with the dungeon party's proxy and turns its table of coin limits
 * into both the cap bars and the tokens of the top bar.
 */
namespace Game.Events.Activities;

/// <summary>The dungeon party's shop.</summary>
public sealed class UIActivityCopyPartyView : PartyShopView
{
    protected override string SampleActivity => ActivityIds.BalloonParty;

    protected override IPartyShop Shop => Party;

    /// <summary>
    /// Source and currency are the same number here, because this party counts its gains by
    /// currency; the shop is asked for the obtained amount under that key.
    /// </summary>
    protected override IEnumerable<(int Source, int Currency, string NameKey, long Cap)> Sources =>
        Party.CoinLimitDic.Select(coin => (coin.Key, coin.Key, CurrencyHelper.GetCurrencyNameKey(coin.Key)!, (long)coin.Value));

    private static ActivityCopyPartyProxy Party => ActivityCopyPartyProxy.GetInstance();

    protected override void ReportOpened(int activityID) => BIEventHelper.SendEnterCopyParty(activityID);

    protected override void OnOpenFunction()
    {
        TopBarModel.ShowTokenIDs = [.. Party.CoinLimitDic.Keys];
        base.OnOpenFunction();
    }
}
