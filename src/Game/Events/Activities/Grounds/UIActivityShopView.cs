namespace Game.Events.Activities;

/// <summary>The nine stalls of an activity.</summary>
public sealed class UIActivityShopView : ActivityView<UIActivityShopComponents>
{
    protected override string SampleActivity => ActivityIds.FestivalWeek;

    private ActivityShop Shop => new(Bundle);

    protected override void OnLoadedFunction() => Ui.Renew.Clicked.Add(() =>
    {
        if (Shop.RefreshWare())
        {
            Refresh();
            Ui.Stall.Cascade();
        }
    });

    protected override void OnActivityOpen() => MSG_ACTIVITY_REFRESH_SHOP.Listen(OpenScope, _ => Refresh());

    protected override void RefreshLocalizationFunction() => Refresh();

    private void Refresh()
    {
        var shop = Shop;
        Ui.Header.Show("活动界面key04", "activity_shop_intro", Bundle.activityInfo.Mascot, () => Bundle.LeftTime);
        Ui.Wares.Show([.. shop.RandomWare().Index()], (tile, ware) =>
        {
            tile.Root.Name = $"Ware{ware.Index}";
            tile.Title.Text = UICommonTools.GetItemName(ware.Item.Goods);
            tile.Goods.Show(ware.Item.Goods);
            tile.Buy.ShowCost(ware.Item.paymentType, ware.Item.price);
            tile.Buy.Clicked.Set(() => Buy(ware.Index));
            tile.Goods.IsClaimed = shop.IsSoldOut(shop.Shelves[ware.Index]) || !ware.Item.CanBuy;
            if (tile.Goods.IsClaimed)
            {
                tile.Buy.ShowUnavailable();
            }
        });
        Ui.Renewal.CountDown(() => Bundle.activityData.refreshTimestamp - TimeHelper.GetTimeStamp(),
            TimeHelper.GeneralTimeFormat_3Parts, "shop_new_goods_in");
        if (shop.RefreshPrice == 0)
        {
            Ui.Renew.ShowText(Localization.Format("活动界面key08"));
        }
        else
        {
            Ui.Renew.Show(ActivityConfig.SHOP_REFRESH_COIN_TYPE, shop.RefreshPrice);
        }
    }

    private void Buy(int index)
    {
        if (Shop.BuyWare(index) is not { } goods)
        {
            UICommonTools.ShowTips("活动商店购买条件不足时文字");
            return;
        }

        Refresh();
        UICommonTools.ShowRewards(goods);
    }
}
