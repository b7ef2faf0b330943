/*
 * Checks the altars of the stronghold, where silver stars are offered for gems that gather on a
 * tray. One test goes through the views with a locked altar, the other drives SacrificeTray
 * directly until it is full. SacrificeProxy tells how many gems lie on the tray and which altars
 * are open.
 */
using static Game.Config.GameConstants;
using static Game.Growth.SacrificeTray;

namespace Game.Tests;

public sealed class SacrificeTests : GrowthTest
{
    private static SacrificeProxy Store => SacrificeProxy.GetInstance();

    [Fact]
    public void AnAltarWokenWithDiamondsGivesOneGemAndClosesAgain()
    {
        Give(CURRENCY_TYPE_DIAMOND, Altars[2].unlockCost);
        Give(CURRENCY_TYPE_SILVER_STAR, Altars[2].coinCount);
        // Read after the currencies are given, so that a rise comes from the gem.
        var power = Player.GetInstance().GetCurrentFCV();
        EnterFloor(UICastleItemType.Stronghold, SystemIds.Stronghold);
        Tap("UIStrongholdMainView/sacrifice");
        // The first Offer meets a locked altar and leads to Unlock; the second pays the stars.
        // Both balances were given exactly, so they must end at 0.
        Tap("Altar2/Offer", "Altar2/Unlock", "Altar2/Offer");

        Assert.Equal("Tray 1/48", Game.TextOf("TrayCount"));
        Assert.Equal((false, 1), (Store.GetInteractable(2), Store.GetSummonCount()));
        Assert.Equal((0, 0), (Balance(CURRENCY_TYPE_DIAMOND), Balance(CURRENCY_TYPE_SILVER_STAR)));
        Assert.True(Player.GetInstance().GetCurrentFCV() > power);
        Tap("Get", "Search", "UILackView/Go");
        Game.Play(1);
        Assert.Equal((true, false), (Game.IsShown("UIStrongholdMainView"), Game.IsShown("UISacrificeView")));
    }

    [Fact]
    public void OfferingAllStopsAtAFullTrayWithoutPayingMore()
    {
        Give(CURRENCY_TYPE_SILVER_STAR, 10000);
        var tray = new SacrificeTray();
        Assert.Equal(ActionResult.SUCCESS, tray.OfferAll());
        var left = Balance(CURRENCY_TYPE_SILVER_STAR);

        Assert.Equal((ActionResult.NOT_ENOOUGH_PLACE, ActionResult.NOT_ENOOUGH_PLACE), (tray.OfferAll(), tray.Offer(0)));
        Assert.Equal((left, tray.maxCount), (Balance(CURRENCY_TYPE_SILVER_STAR), Store.GetSummonCount()));
        // Gems from the first altar alone would cost maxCount times its price; having spent more
        // proves that a higher altar took part.
        Assert.True(10000 - left > tray.maxCount * Altars[0].coinCount, "No higher altar was ever used.");
        Assert.Single(Game.Events, sent => sent.Name == "GemMerchant");
    }
}
