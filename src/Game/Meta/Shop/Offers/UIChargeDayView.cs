/*
 * Draws the ladder of ChargeDaySystem as rungs on one sheet and the coin chest on the other. Taps
 * go to the system, whose refresh message redraws both after a purchase, a claimed chest or a new
 * day; a change of coins alone redraws only the coin part. What is bought or affordable is asked
 * of the system at each drawing and not stored here.
 */
namespace Game.Meta;

/// <summary>The day's ladder of packages, and on a second sheet the piggy bank's chest.</summary>
public sealed class UIChargeDayView : UIBaseView<UIChargeDayComponents>
{
    private const float RungHeight = 152;

    private static ChargeDaySystem Ladder => ChargeDaySystem.GetInstance();

    protected override void OnLoadedFunction()
    {
        Ui.Sheets.Changed.Add(ShowSheet);
        Ui.LadderPoint.Watch(() => Ladder.CouldBuyPackage(0));
        Ui.BankPoint.Watch(Ladder.CouldReceivePackage);
        Ui.Claim.Clicked.Add(() =>
        {
            if (!Ladder.ReceivePackage())
            {
                UICommonTools.ShowTips("新每日礼包key14");
            }
        });
    }

    protected override void OnOpenFunction()
    {
        Ui.Sheets.Select(0);
        // Sets the sheets directly, so a reopened window does not depend on Select raising
        // Changed.
        ShowSheet(0);
        MSG_CHARGEDAY_REFRESH_VIEW.Listen(OpenScope, RefreshLocalizationFunction);
        CoinProxy.WhenChanged(ChargeDaySystem.Coin, OpenScope, ShowCoins);
    }

    protected override void RefreshLocalizationFunction()
    {
        var count = ChargeDaySystem.LAST_PACKAGE_INDEX + (Ladder.CouldShowTotalPackage() ? 1 : 0);
        // Shows the indexes 0 to 4, and 5 for the bundle while nothing from 1 to 5 is bought.
        // Indexes without a package are left out, because ShowRung needs a table row.
        Ui.Rungs.Show([.. Enumerable.Range(0, count).Where(index => Ladder.GetPackageID(index) > 0)], ShowRung);
        Ui.Reward.ShowDrop(Ladder.DropID);
        ShowCoins();
    }

    private static void ShowRung(UIChargeDayComponents.Rung rung, int index)
    {
        var package = Rows<ShopPackage>.Get(Ladder.GetPackageID(index));
        var (isBought, isBuyable) = (Ladder.HasBuyPackage(index), Ladder.CouldBuyPackage(index));
        rung.Root.Name = $"Rung{index}";
        rung.Title.Key = package.nameKey;
        rung.Goods.ShowDrop(package.goodsID);
        // Read after ShowDrop, since the extra height depends on the goods shown.
        rung.Root.Height = RungHeight + rung.Goods.ExtraHeight;
        rung.Offer.Active = package.discount > 0 && !isBought;
        rung.OfferText.Format("商店界面文字key24", package.discount);
        rung.Buy.ShowPrice(package);
        rung.Buy.Clicked.Set(() => Ladder.BuyPackage(index));
        rung.Free.ActiveValue = package.IsFree && isBuyable;
        // Covers a rung whose turn has not come. With nothing bought, 2 to 4 are covered while 0,
        // 1 and the bundle are open.
        rung.Cover.Active = !isBought && !isBuyable;
        if (isBought)
        {
            rung.Buy.ShowUnavailable();
        }
    }

    private void ShowSheet(int index)
    {
        Ui.Ladder.Active = index == 0;
        Ui.Bank.Active = index == 1;
    }

    private void ShowCoins()
    {
        var coins = CoinProxy.GetInstance().GetNumber(ChargeDaySystem.Coin);
        Ui.Coins.Text = $"{coins}/{Ladder.PACKAGE_NEED_COIN}";
        Ui.Coins.Color = UIHelper.PriceColor(Ladder.CouldReceivePackage());
        Ui.Point.ActiveValue = Ladder.CouldReceivePackage();
        // Changes only the look: a tap without enough coins still reaches ReceivePackage, which
        // refuses, and the tip is shown.
        Ui.Claim.Show(Ladder.CouldReceivePackage() ? "ui-btn-primary" : "ui-btn-disabled");
    }
}
