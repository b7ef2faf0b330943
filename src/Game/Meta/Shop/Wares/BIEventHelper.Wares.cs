/*
 * Reports a ware purchase to analytics: a general event for every shop, then a second one for the
 * faction clash or union shop.
 */
namespace Game.Core;

public static partial class BIEventHelper
{
    public static void SendWareBoughtEvents(PVPShop shop, PVPShelvesInfo shelf, PVPWareInfo ware)
    {
        var (currency, price) = ware.CostIn(shop.activityType);
        // BuyWare spends the price before calling this, so the balance is what remains afterwards.
        var balance = $"{CoinProxy.GetInstance().GetNumber(currency)}";
        SendEvent("Activity", ("activity_shop_id", $"{ware.wareId},{ware.wareNum}"));
        if (shop.activityType == PVPActivityShopType.Factionclash)
        {
            SendEvent("FactionclashShop", ("Buy", $"{ware.wareId}"), ("HoldCoin", balance), ("CostCoin", $"{price}"));
        }
        else if (shop.activityType == PVPActivityShopType.UnionShop)
        {
            SendEvent("union_shop",
                ("UnionID", shop.UnionID), ("BuyID", ware.Id), ("BuyShelves", shelf.Id), ("ShopHood", balance), ("ShopCost", $"{price}"));
        }
    }
}
