namespace Game.Meta;

/// <summary>The small card of a package, two or three to a row.</summary>
public sealed class UIShopTileCard : UIShopCard_Base
{
    public const float TileHeight = 300;

    private const float GoodsWidth = 216;
    private const float LargestGoods = 136;
    private const float SoldOutAlpha = 0.45f;

    protected override PriceButton BuyButton => Parts.Buy;

    protected override RedpointNode Redpoint => Parts.Point;

    private UIShopTileCardComponents Parts => field ??= UIShopTileCardComponents.Bind(this);

    protected override void ShowPackage(List<DropResultItem> goods)
    {
        var isPile = Package.layoutType is ShopPackageLayout.DiamondPanel or ShopPackageLayout.DiamondPanel_withBonus && goods.Count > 0;
        Parts.Title.Key = Package.nameKey;
        Parts.Body.Alpha = IsSoldOut ? SoldOutAlpha : 1;
        Parts.Pile.Active = isPile;
        Parts.Goods.Active = !isPile;
        Parts.Goods.Cell = new Vector2(Math.Min(LargestGoods, GoodsWidth / Math.Max(1, goods.Count)));
        Parts.Goods.Columns = goods.Count;
        Parts.Goods.Show(goods);
        if (isPile)
        {
            Parts.Picture.Show(Package.ornamentAssetName.Length > 0 ? Package.ornamentAssetName : RewardLook.Of(goods[0]).Icon);
            Parts.Amount.Text = UIHelper.FormatCount(goods[0].Count);
        }

        var bonus = isPile && goods.Count > 1 ? $"+{goods[1].Count}" : Discount;
        ShowBadge(Parts.Badge, Parts.BadgeText, IsSoldOut ? "" : bonus.Length > 0 ? bonus : Ribbon);
        Parts.Quota.Text = Quota;
    }

    protected override void ShowTimeLeft(string text) => Parts.Quota.Text = text.Length > 0 ? text : Quota;
}
