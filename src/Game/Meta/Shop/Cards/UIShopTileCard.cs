/*
 * Draws one package on a small card. ShowPackage picks one of two bodies: a pile, with one picture
 * and an amount, or a grid of goods scaled to fit. It then sets the badges, which a sold-out card
 * leaves empty. The quota label is shared with ShowTimeLeft, so the layout type decides which of
 * the two may write to it.
 */
namespace Game.Meta;

/// <summary>The small card of a package, two or three to a row.</summary>
public sealed class UIShopTileCard : UIShopCard_Base
{
    public const float TileHeight = 300;

    private const float GoodsWidth = 216;
    private const float GoodsHeight = 140;
    private const float LargestGoods = 122;
    private const int MostInARow = 3;
    private const float SoldOutAlpha = 0.45f;

    protected override PriceButton BuyButton => Parts.Buy;

    protected override RedpointNode Redpoint => Parts.Point;

    private bool IsBait => Package.layoutType == ShopPackageLayout.FishShopCustomPanel;

    private UIShopTileCardComponents Parts => field ??= UIShopTileCardComponents.Bind(this);

    protected override void ShowPackage(List<DropResultItem> goods)
    {
        // The layout test covers both diamond layouts, and the count guards goods[0] below; a
        // diamond package without goods falls back to the empty grid.
        var isPile = Package.layoutType is ShopPackageLayout.DiamondPanel or ShopPackageLayout.DiamondPanel_withBonus && goods.Count > 0;
        Parts.Title.Text = Title;
        Parts.Sky.Active = Package.backgroundAssetName.Length > 0;
        Parts.Sky.Color = Theme.ColorOf(Parts.Sky.Active ? Package.backgroundAssetName : "clear");
        Parts.Body.Alpha = IsSoldOut ? SoldOutAlpha : 1;
        Parts.Pile.Active = isPile;
        Parts.Goods.Active = !isPile;
        var rows = goods.Count > MostInARow ? 2 : 1;
        // Rounds up, so five goods take 2 rows of 3 columns. The cell is then the least of 122,
        // 216 / 3 = 72 and 140 / 2 = 70. With no goods the column count stays 1, which keeps the
        // division below valid.
        Parts.Goods.Columns = Math.Max(1, (goods.Count + rows - 1) / rows);
        Parts.Goods.Cell = new Vector2(Math.Min(LargestGoods, Math.Min(GoodsWidth / Parts.Goods.Columns, GoodsHeight / rows)));
        Parts.Goods.Show(goods);
        if (isPile)
        {
            Parts.Picture.Show(Package.ornamentAssetName.Length > 0 ? Package.ornamentAssetName : RewardLook.Of(goods[0]).Icon);
            Parts.Amount.Text = $"{goods[0].Count}";
        }

        // A pile shows only its first item, so the count of the second goes on the badge; other
        // cards show the discount there.
        var bonus = isPile && goods.Count > 1 ? $"+{goods[1].Count}" : isPile ? "" : Discount;
        var usualBonus = Package.layoutType == ShopPackageLayout.DiamondPanel_withBonus ? $"+{Package.discount}" : "";
        ShowBadge(Parts.Badge, Parts.BadgeText, IsSoldOut ? "" : bonus);
        ShowBadge(Parts.Ribbon, Parts.RibbonText, IsSoldOut ? "" : Ribbon);
        ShowBadge(Parts.Usual, Parts.UsualText, IsSoldOut ? "" : usualBonus);
        Parts.Quota.Text = IsBait && Quota.Length > 0 ? $"（{Quota}）" : "";
    }

    protected override void ShowTimeLeft(string text)
    {
        // Bait cards keep the quota that ShowPackage wrote; the time would overwrite it.
        if (!IsBait)
        {
            Parts.Quota.Text = text;
        }
    }
}
