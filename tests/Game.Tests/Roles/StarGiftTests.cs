/*
 * Checks the gifts tied to a hero's stars: the free one that is collected and the package that is
 * paid for. The constructor replaces the gift table with three rows, for Rumbo at 0 and 3 stars
 * and for Lumi at 0, and starts a player who owns only Rumbo. The wallet holds no diamonds at
 * first, so its balance shows exactly what was delivered.
 */
namespace Game.Tests;

public sealed class StarGiftTests : ProgressTest
{
    private const int Diamond = GameConstants.CURRENCY_TYPE_DIAMOND;

    public StarGiftTests()
    {
        // The two drops are the first unlock rewards: 20 and 30 diamonds.
        TableDatas.LoadCsv("exclusivestar_gift", """
            ID,LeadID,MosterStars,FreeDropID,DropID,QuotaNum,Price,PriceID,Discount
            1,100,0,60001,60002,1,0.99,star0,
            2,100,3,60001,60002,1,0.99,star3,
            3,101,0,60001,60002,1,0.99,star0,
            """);
        Start();
    }

    private static RoleSystem Roles => Systems.roleSystem;

    [Fact]
    public void AFreeGiftWaitsForItsStarAndIsTakenOnceForAHeroThatIsOwned()
    {
        Assert.Equal((true, false), (Roles.GetRedpointNode_RisingStar(Rumbo), Roles.GetRedpointNode_RisingStar(Lumi)));

        // Of these three calls only the first pays. The second finds the gift taken and the third
        // a hero who is not owned, so the balance is 20 and not 40 or 60.
        Roles.CollectRoleRisingStarFreeAward(Rumbo, 0);
        Roles.CollectRoleRisingStarFreeAward(Rumbo, 0);
        Roles.CollectRoleRisingStarFreeAward(Lumi, 0);

        Assert.Equal((20, false), (Wallet.GetNumber(Diamond), Roles.GetRedpointNode_RisingStar(Rumbo)));
        Assert.True(UIManager.GetInstance().PanelIsOpen<UIInfoDropRewardView>());
    }

    [Theory]
    [InlineData(true, 30, 1)]
    [InlineData(false, 0, 0)]
    public void APackageIsDeliveredAndCountedOnlyWhenPaid(bool isPaid, long diamonds, int purchases)
    {
        // Calls the payment callback directly with the second row, whose package is worth 30
        // diamonds; an unpaid one must change neither the wallet nor the count.
        Roles.OnRisingStarPaymentCB(isPaid, Roles.tableDatas.GetRisingStarTableData(Rumbo, 3));

        Assert.Equal((diamonds, purchases), (Wallet.GetNumber(Diamond), Roles.ProxyLogic.GetRisingStarData(Rumbo, 3).BuyPackageTimes));
    }
}
