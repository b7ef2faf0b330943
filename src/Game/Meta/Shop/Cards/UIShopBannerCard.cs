/*
 * Draws a package on a wide card: sky colours, ornament, goods, badges and countdown. The base
 * class calls ShowPackage on every Refresh, after it has set the buy button and the red point, and
 * ShowTimeLeft from its Tick when the seconds left change. The parts are bound on first use and
 * then kept.
 */
namespace Game.Meta;

/// <summary>The wide card of a package: a figure or picture in a sunburst, with the goods beside it.</summary>
public sealed class UIShopBannerCard : UIShopCard_Base
{
    public const float BannerHeight = 340;

    private const float GoodsWidth = 500;
    private const float LargestGoods = 120;

    /// <summary>A poster only shows its package, and leaves the selling to the shelf.</summary>
    public bool IsPoster { get; set; }

    protected override PriceButton BuyButton => Parts.Buy;

    protected override RedpointNode Redpoint => Parts.Point;

    private UIShopBannerCardComponents Parts => field ??= UIShopBannerCardComponents.Bind(this);

    protected override void ShowPackage(List<DropResultItem> goods)
    {
        var wearsTypeIcon = Package.layoutType == ShopPackageLayout.BlocWarShopCustomPanel;
        // In the BlocWar layout this column names the type icon, so the lower sky falls back to
        // epic-dark.
        var bottom = wearsTypeIcon ? "" : Package.background1AssetName;
        Parts.Title.Text = Title;
        Parts.Sky.Color = Theme.ColorOf(Package.backgroundAssetName.Length > 0 ? Package.backgroundAssetName : "rare");
        Parts.Sky.BottomColor = Theme.ColorOf(bottom.Length > 0 ? bottom : "epic-dark");
        UIHelper.SetImage(Parts.TypeIcon, wearsTypeIcon ? Package.background1AssetName : null);
        // The goods share a width of 500: five get cells of 100, while three would get 166 and
        // stop at 120.
        Parts.Goods.Cell = new Vector2(Math.Min(LargestGoods, GoodsWidth / Math.Max(1, goods.Count)));
        Parts.Goods.Columns = goods.Count;
        Parts.Goods.Show(goods);
        ShowOrnament(goods);
        ShowBadge(Parts.Burst, Parts.BurstText, Discount);
        ShowBadge(Parts.Badge, Parts.BadgeText, Ribbon);
        // IsPoster is read only here, so a change shows at the next Refresh.
        Parts.Buy.Active = !IsPoster;
        // A card on no shelf has ShelfID -1 and offers no switch.
        Parts.Switch.Active = Package.layoutType == ShopPackageLayout.AdvancedPanel_3Goods_SwitchGoods && ShelfID > 0;
        Parts.Switch.Clicked.Set(() =>
            UIManager.GetInstance().Open<UIShopSwitchGoodsPopupView>(new UIShopSwitchGoodsPopupModel(ShelfID, Package.id)));
    }

    protected override void ShowTimeLeft(string text) => ShowBadge(Parts.Clock, Parts.TimeLeft, text);

    /// <summary>
    /// Without an ornament of either type the first of the goods lends its icon; an empty list
    /// leaves no picture.
    /// </summary>
    private void ShowOrnament(List<DropResultItem> goods)
    {
        var isFigure = Package.ornamentAssetType == OrnamentAssetType.animation;
        Parts.Figure.Active = isFigure;
        Parts.Figure.Figure = isFigure ? Package.ornamentAssetName : "";
        UIHelper.SetImage(Parts.Picture, Package.ornamentAssetType switch
        {
            OrnamentAssetType.animation => null,
            OrnamentAssetType.picture => Package.ornamentAssetName,
            _ => goods.Count > 0 ? RewardLook.Of(goods[0]).Icon : null,
        });
    }
}
