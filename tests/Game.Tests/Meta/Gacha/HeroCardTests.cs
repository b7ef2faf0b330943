/*
 * Checks the drawing of hero cards: pity, duplicates, tickets, the confirm window and the monthly
 * card. The rule tests call GachaRoleCardSystem or DropSystem directly with small replacement
 * tables, and the others tap through the real screens. Results are read from the store, the
 * balances and the roles owned.
 */
using static Game.Meta.GachaRoleCardSystem;

namespace Game.Tests;

public sealed class HeroCardTests : GrowthTest
{
    private static GachaRoleCardProxy Store => GachaRoleCardProxy.GetInstance();

    [Fact]
    public void ANewHeroDrawnTwiceInOneGoIsShownTwiceAndPaysPiecesTheSecondTime()
    {
        TableDatas.LoadCsv("gacha_pool", "ID,PoolId,GroupId,Weight,ShowWeight,ShowText\n1,1,4,1,1,\n2,2,3,1,1,\n3,3,11,1,1,");
        // The copy lowers the pity to 4 without touching the table. The store keeps its own
        // countdown, which still holds the table's number, so it has to be reset to match.
        var project = Rows<GachaRoleCardTableData>.Get(1) with { floorsNumber = 4 };
        Assert.Equal(Rows<GachaRoleCardTableData>.Get(1).floorsNumber, Store.Data.ProjectID2RemainFloorsNumberDic[1]);
        Store.ResetRemainFloorsNumber(project.id, project.floorsNumber);
        Give(SummonCurrencyType, 19);

        var cards = GachaRoleCardSystem.GetInstance().Summon(project, TenFold)!.Items;

        // Pity strikes on draws 4 and 8, at indexes 3 and 7. Both cards show the hero, but the
        // second is paid out as 50 pieces.
        Assert.Equal([(DropContentItemType.Role, 113), (DropContentItemType.Role, 113)],
            new[] { cards[3], cards[7] }.Select(card => (card.Type, card.ID)));
        Assert.Equal((true, 50), (RoleProxy.GetInstance().IsOwnThisRole(113), RoleProxy.GetInstance().GetRolePiece(113)));
        // Two draws follow the last hit, so 4 - 2 = 2 remain.
        Assert.Equal((2, 100), (Store.GetRemainFloorsNumber(project.id), Balance(ScoreCurrencyType)));
        // 19 - 10 leaves 9 tickets, too few for another ten. The next pool refuses as well, and
        // neither refusal takes a ticket.
        Assert.Null(GachaRoleCardSystem.GetInstance().Summon(project, TenFold));
        var pool = Rows<GachaRoleCardTableData>.Get(102) with { drowItemID = SummonCurrencyType };
        Assert.Null(GachaRoleCardSystem.GetInstance().Summon(pool, 1));
        Assert.Equal(9, Balance(SummonCurrencyType));
    }

    [Fact]
    public void APoolAsARewardDrawsWithoutTicketsOrPity()
    {
        TableDatas.LoadCsv("shop_specialproducts", "ID,SpecialProductType,Parameter1\n1,5,113");
        var pack = new DropResultItem(DropContentItemType.SpecialProducts, 1, 3);

        var drawn = DropSystem.GetInstance().DropItem(pack, CurrencyObtainPass.Default).Items.Single();

        // Three draws give the hero once and then two duplicates, whose pieces are merged: 2 * 50
        // = 100. The score stays at 0, unlike after a paid summon.
        Assert.Equal([(DropContentItemType.Role, 1), (DropContentItemType.RolePiece, 100)],
            drawn.Items.Select(item => (item.Type, item.Count32)));
        Assert.Equal((true, 0), (RoleProxy.GetInstance().IsOwnThisRole(113), Balance(ScoreCurrencyType)));
    }

    [Fact]
    public void ADoubleTapPaysForOnePull()
    {
        Unlock(SystemIds.RoleCardGacha);
        Give(SummonCurrencyType, 20);
        Tap(nameof(UIGachaRoleCardEntryView));
        var button = Game.Host.FindWidget("Ten")!.WorldRect.Center;
        Game.Host.TapHastily(button, taps: 2);
        // A second pull would have brought the 20 tickets down to 0.
        Assert.Equal(10, Balance(SummonCurrencyType));
    }

    [Fact]
    public void NoCardIsSoldForAHeroWhoHasLeftInTheMeantime()
    {
        Unlock(SystemIds.RoleCardGacha);
        Give(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, 1000);
        Tap(nameof(UIGachaRoleCardEntryView), "Project_101", "Once");
        Assert.True(Game.IsShown("UIGachaRoleCardView/Confirm"));
        // The confirm window is left open on purpose while the time runs on; it has to close by
        // itself.
        Game.Skip(TimeSpan.FromDays(21));
        Game.Play(1.5);
        Assert.False(Game.IsShown("UIGachaRoleCardView/Confirm"));
        Assert.Equal(Localization.Format("角色卡池key12"), Game.TextOf("UIGachaRoleCardView/Title"));
    }

    [Fact]
    public void MissingTicketsAreBoughtAndTheMonthlyCardPaysOnceADay()
    {
        Unlock(SystemIds.RoleCardGacha);
        Give(SummonCurrencyType, 5);
        Give(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, 300);
        Tap(nameof(UIGachaRoleCardEntryView));
        Game.WatchVideo("Video");
        Tap("Ten", "Confirm");
        // Confirming only buys the missing tickets. All ten are still there, and the draw needs
        // another tap.
        Assert.Equal((10, 0), (Balance(SummonCurrencyType), Balance(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND)));
        Tap("Ten", "Skip");
        Assert.True(Views.PanelIsOpen<UIInfoDropRewardView>());

        DropSystem.GetInstance().Drop(Store.Card.Package.goodsID, CurrencyObtainPass.商店);
        Store.ReceiveVipGift_daily();
        Assert.Equal((false, 29), (Store.EnableReceiveVipGift_daily(), Store.VipRemainingDays()));
        Sleep(24);
        Assert.Equal((true, false), (Store.EnableReceiveVipGift_daily(), Store.Data.IsAdDay));
        // The day of purchase, the next day and these 29 pass the 30 days of the card, so nothing
        // can be collected any more.
        Sleep(29 * 24);
        Assert.False(Store.EnableReceiveVipGift_daily());
    }
}
