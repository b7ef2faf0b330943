/*
 * Reports one paid order to the game's own events, to the app events service and to the
 * attribution service. SendTrackrEvenueEvent runs ReportRevenue inside Guard.Run, and
 * ReportRevenue decides who hears of the order. A test order is marked as such in the game's own
 * events, reaches the app events only in debug mode, and is kept from attribution. A few products
 * send one more event of their own.
 */
using System.Globalization;

namespace Game.Core;

public static partial class BIEventHelper
{
    private const string StoreChannel = "Android";
    private const int Successful = 0;

    /// <summary>Reports a paid order to everybody who counts revenue. Without a listing its price in local money is unknown.</summary>
    public static void SendTrackrEvenueEvent(PaymentProductInfo product, StoreListing? listing, StorePurchase purchase) =>
        Guard.Run(() => ReportRevenue(product, listing, purchase), nameof(SendTrackrEvenueEvent));

    private static void ReportRevenue(PaymentProductInfo product, StoreListing? listing, StorePurchase purchase)
    {
        // Without a listing the local price is 0 and the currency and title are empty; the dollar
        // price comes from the product and stays known.
        var (itemID, price, currency) = (product.CommodityId, listing?.Price ?? 0, listing?.CurrencyCode ?? "");
        // The local price is sent in hundredths, so 4.99 becomes 499. CreateSaturating holds a sum
        // too large for an int at the int maximum.
        SendEvent(
            "trackrevenue",
            ("channel", StoreChannel),
            ("accountcountry", "us"),
            ("bi_item_id", itemID),
            ("bi_item_name", listing?.Title ?? ""),
            ("usdprice", product.CentOfUSDPrice),
            ("price", int.CreateSaturating(Math.Round(price * 100))),
            ("currency", currency),
            ("istest", purchase.IsTest),
            ("istrial", false),
            ("isscalp", false),
            ("third_order_id", purchase.OrderID),
            ("status", $"{Successful}"),
            ("position", $"{GameControl.GetCurrentStateId()}"),
            ("sourcetype", $"{product.ProductType}"),
            ("sourceid", $"{product.GameProductID}"),
            ("playerid", User.UserID));
        if (GameConstants.DEBUG_MODEL || !purchase.IsTest)
        {
            OutsideServices.Instance.AppEvents.LogPurchase(price, currency, new Dictionary<string, object> { ["packagename"] = itemID });
        }

        if (!purchase.IsTest)
        {
            ReportToAttribution(product, purchase);
        }

        // Stands outside the test checks, so test orders send these events too.
        switch (itemID)
        {
            case "package10054010" or "package10054029":
                SendEvent("af_remove_ad", ("id", itemID));
                break;
            case "package10054006":
                SendEvent("af_auto_bless");
                break;
        }
    }

    private static void ReportToAttribution(PaymentProductInfo product, StorePurchase purchase)
    {
        // Revenue is given in dollars, which needs no store listing: 499 cents become "4.99". The
        // invariant culture keeps the decimal point whatever the device's language.
        var values = new Dictionary<string, string>
        {
            ["af_currency"] = "USD",
            ["af_revenue"] = (product.CentOfUSDPrice / 100m).ToString("F2", CultureInfo.InvariantCulture),
            ["af_content_id"] = product.CommodityId,
            ["af_content_type"] = StoreChannel,
            ["af_order_id"] = purchase.OrderID,
        };
        Log.Info($"AF充值事件 {string.Join(", ", values)}");
        OutsideServices.Instance.Attribution.SendEvent("af_purchase", values);
    }
}
