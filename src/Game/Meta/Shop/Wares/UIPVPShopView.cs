namespace Game.Meta;

/// <summary>A currency shop in a window of its own.</summary>
public sealed class UIPVPShopView : UIBaseView<UIPVPShopComponents, UIPVPShopModel>
{
    public override UIModel CreateSample() => new UIPVPShopModel(
        new PVPShop("", PVPActivityShopType.BlueDiamond, ShopProxy.GetInstance().GetBlueDiamdondShopData()),
        "shop_shelf_blue",
        GameConstants.CURRENCY_TYPE_BLUE_DIAMOND);

    protected override void RefreshLocalizationFunction()
    {
        Ui.Panel.Title.Key = Model.TitleKey;
        Ui.Purse.Currency = Model.Currency;
        Ui.Wares.FirstShelf = Model.shop.Shelves.Count(shelf => shelf.number == 0);
        Ui.Wares.Show(Model.shop);
    }
}
