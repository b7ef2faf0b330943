namespace Game.Core;

public static partial class BIEventHelper
{
    public static void SendTrackrEvenueEvent(PaymentProductInfo product, StoreListing? listing, StorePurchase purchase) => SendEvent(
        "trackrevenue",
        ("bi_item_id", product.CommodityId),
        ("bi_item_name", listing?.Title ?? ""),
        ("usdprice", product.CentOfUSDPrice),
        ("price", (int)Math.Round((listing?.Price ?? 0) * 100)),
        ("currency", listing?.CurrencyCode),
        ("istest", purchase.IsTest),
        ("third_order_id", purchase.OrderID),
        ("status", "0"));
}
