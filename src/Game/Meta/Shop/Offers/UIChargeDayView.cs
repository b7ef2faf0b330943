namespace Game.Meta;

/// <summary>The day's ladder of packages, and below it the piggy bank's chest.</summary>
public sealed class UIChargeDayView : UIBaseView<UIChargeDayComponents>
{
    private static ChargeDaySystem Ladder => ChargeDaySystem.GetInstance();

    protected override void OnLoadedFunction() => Ui.Claim.Clicked.Add(() =>
    {
        if (!Ladder.ReceivePackage())
        {
            UICommonTools.ShowTips("新每日礼包key14");
        }
    });

    protected override void OnOpenFunction() => MSG_CHARGEDAY_REFRESH_VIEW.Listen(OpenScope, RefreshLocalizationFunction);

    protected override void RefreshLocalizationFunction()
    {
        var count = ChargeDaySystem.LAST_PACKAGE_INDEX + (Ladder.CouldShowTotalPackage() ? 1 : 0);
        Ui.Rungs.Show([.. Enumerable.Range(0, count)], ShowRung);
        var coins = CoinProxy.GetInstance().GetNumber(ChargeDaySystem.Coin);
        Ui.Reward.ShowDrop(Ladder.DropID);
        Ui.Coins.Text = $"{coins}/{Ladder.PACKAGE_NEED_COIN}";
        Ui.Point.ActiveValue = Ladder.CouldReceivePackage();
        Ui.Claim.Show(Ladder.CouldReceivePackage() ? "ui-btn-primary" : "ui-btn-disabled");
    }

    private static void ShowRung(UIChargeDayComponents.Rung rung, int index)
    {
        var package = Rows<ShopPackage>.Get(Ladder.GetPackageID(index));
        rung.Root.Name = $"Rung{index}";
        rung.Title.Key = package.nameKey;
        rung.Goods.ShowDrop(package.goodsID);
        rung.Offer.Active = package.discount > 0 && !Ladder.HasBuyPackage(index);
        rung.OfferText.Format("商店界面文字key24", package.discount);
        rung.Buy.ShowPrice(package);
        rung.Buy.Interactable = Ladder.CouldBuyPackage(index);
        rung.Buy.Clicked.Set(() => Ladder.BuyPackage(index));
        rung.Free.ActiveValue = package.IsFree && Ladder.CouldBuyPackage(index);
        if (Ladder.HasBuyPackage(index))
        {
            rung.Buy.ShowUnavailable();
        }
    }
}
