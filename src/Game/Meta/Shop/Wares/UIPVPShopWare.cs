/*
 * Fills the tile from a shop's state by shelf index, and leaves it to the shop to decide whether a
 * click really buys.
 */
namespace Game.Meta;

/// <summary>The tile of one ware of a currency shop.</summary>
public sealed class UIPVPShopWare : Widget
{
    private const float SoldOutAlpha = 0.45f;

    private UIPVPShopWareComponents Parts => field ??= UIPVPShopWareComponents.Bind(this);

    /// <summary>Shows and sells the ware of a shelf; the action runs after a purchase.</summary>
    public void Show(PVPShop shop, int index, Action onBought)
    {
        var ware = Rows<PVPWareInfo>.Get(shop.data.RandomWareIds[index]);
        var (currency, price) = ware.CostIn(shop.activityType);
        // A ware is closed either because its shelf is sold out or because the ware itself cannot
        // be bought, even with quota left.
        var isSoldOut = shop.IsSoldOut(index) || !PVPShop.CanBuy(ware.Id);
        var limit = shop.LimitOf(index);
        Parts.Title.Text = UICommonTools.GetItemName(ware.Goods);
        Parts.Goods.Show(ware.Goods);
        // With a limit of 5 and 2 bought this ends in 3/5; a closed ware shows 0/5 whatever was
        // bought.
        Parts.Quota.Text =
            $"{Localization.Format("冲刺本地化key21")} {(isSoldOut ? 0 : limit - shop.BoughtOf(index))}/{limit}";
        Parts.Body.Alpha = isSoldOut ? SoldOutAlpha : 1;
        Parts.Buy.ShowCost(currency, price);
        if (isSoldOut)
        {
            Parts.Buy.ShowUnavailable();
        }

        Parts.Buy.Clicked.Set(() =>
        {
            // The id is the one read when the tile was filled, not looked up again at the click.
            if (shop.BuyWare(index, ware.Id))
            {
                onBought();
                return;
            }

            UICommonTools.ShowTips("活动商店购买条件不足时文字");
        });
    }
}
