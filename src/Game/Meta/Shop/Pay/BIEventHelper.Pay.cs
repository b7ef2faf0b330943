public static partial class BIEventHelper
{
    public static void SendTrackrEvenueEvent(PaymentProductInfo product, StoreListing? listing, StorePurchase purchase) => SendEvent(
        "trackrevenue",
        ("item_id", product.CommodityId),
        ("item_name", listing?.Title),
        ("usd_price", product.CentOfUSDPrice),
        ("price", listing?.Price),
        ("currency", listing?.CurrencyCode),
        ("is_test", purchase.IsTest),
        ("shop_type", product.ProductType),
        ("goods_id", product.GameProductID),
        ("order_id", purchase.OrderID));
}
