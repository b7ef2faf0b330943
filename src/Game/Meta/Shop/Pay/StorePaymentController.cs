/*
 * Turns a payment id posted on MSG_PAY_EVENT into a purchase at the Store, and the store's answers
 * into goods, records and a result message. OnPay settles product and sale period before the store
 * asks for money; the store later calls OnPurchaseCompleted or OnPurchaseFailed. A completed order
 * is confirmed if already recorded, refunded if its period has passed or it cannot be delivered,
 * and otherwise granted, confirmed and recorded. Init has to run before the archive is loaded,
 * because it raises the flag that holds purchases back until OnArchiveLoaded replays them.
 */
namespace Game.Meta;

/// <summary>Speaks to the store: starts its purchases, has what was paid for handed over exactly once, and keeps the books.</summary>
public sealed class StorePaymentController : SingletonObject<StorePaymentController>, IPaymentProxy, IStoreListener
{
    /// <summary>
    /// Purchases that arrived before the saved game did. Without RechargeData nobody can tell
    /// whether their order was delivered already.
    /// </summary>
    private readonly List<StorePurchase> _heldBack = [];
    private IPaymentProxy.DelProductCurrencyInfos? _priceListeners;
    private bool _awaitsArchive;

    public StorePaymentController()
    {
        MSG_PAY_EVENT.Listen(SingletonManager.GameScope, OnPay);
        MSG_GAME_ARCHIVE_LOADED.Listen(SingletonManager.GameScope, OnArchiveLoaded);
    }

    public IStore Store { get; set; } = PlayMoneyTill.GetInstance();

    public void Init()
    {
        _awaitsArchive = true;
        _heldBack.Clear();
        // The flag and the empty list come first, because a store may call back from inside
        // Initialize, as the till does with OnInitialized.
        Store.Initialize(Rows<PaymentProductInfo>.All, this);
    }

    public PaymentProductInfo? GetPaymentProductInfo(string productID)
    {
        // If several rows share a CommodityId the last one wins; PlayMoneyTill.Refund picks the
        // same row, so the price paid back matches.
        var product = Rows<PaymentProductInfo>.All.LastOrDefault(row => row.CommodityId == productID);
        if (product == null)
        {
            DebugLog.Error($"支付 存在无效的商品[{productID}]");
        }

        return product;
    }

    public string DisplayProductPrice(string productID) => GetPaymentProductInfo(productID) is { } product ? PriceOf(product) : "???";

    public void AddProductItemsInfoListener(IPaymentProxy.DelProductCurrencyInfos? listener) => _priceListeners += listener;

    public void RemoveProductItemsInfoListener(IPaymentProxy.DelProductCurrencyInfos? listener) => _priceListeners -= listener;

    public void OnInitialized()
    {
        foreach (var product in Rows<PaymentProductInfo>.All)
        {
            _priceListeners?.Invoke(product.Key, PriceOf(product));
        }
    }

    public void OnPurchaseFailed(string productID, PurchaseFailureReason reason)
    {
        // A cancelled purchase shows the player no failure message, yet it is still sent to
        // analytics with its reason.
        var isCancelled = reason == PurchaseFailureReason.UserCancelled;
        if (!isCancelled)
        {
            UICommonTools.ShowRechargeFailed();
        }

        BIEventHelper.SendEvent("pay_failed", ("product_id", productID), ("error", reason.ToString()));
        MSG_PAY_RESULT.Post(productID, isCancelled ? PayResult.Cancelled : PayResult.Failed);
    }

    public void OnPurchaseCompleted(StorePurchase purchase)
    {
        if (_awaitsArchive)
        {
            _heldBack.Add(purchase);
            return;
        }

        if (GetPaymentProductInfo(purchase.ProductID) is not { } product)
        {
            return;
        }

        UIManager.GetInstance().CloseTopMask();

        // A store repeats an order whose confirmation it missed; the order record is saved together with the goods.
        if (Player.GetInstance().Data.RechargeData.Any(order => order.OrderID == purchase.OrderID))
        {
            // This order's goods are in the save already, so only the confirmation is made up for.
            Store.Confirm(purchase);
        }
        else if (SalePeriods.Of(product) != purchase.Period || !PayProxy.GetInstance().CanDeliver(product))
        {
            // For example, an order begun in period 7 comes here once SalePeriods.Of answers 8 or
            // EventRun.Over.
            Refund(purchase);
            return;
        }
        else if (DistributeItems(purchase.ProductID))
        {
            // Only a grant that ran through closes the order. Otherwise it is neither confirmed
            // nor recorded, and the till still has it among its open orders to hand over after a
            // later load.
            Store.Confirm(purchase);
            Record(purchase, product);
        }

        MSG_PAY_RESULT.Post(purchase.ProductID, PayResult.Completed);
        RTSManager.GetInstance().SaveToServer();
    }

    // The bus logs a listener's exception instead of passing it on, so only the announcement tells that the grant ran through.
    private static bool DistributeItems(string productID)
    {
        var isGranted = false;
        using var handOver = new Scope();
        // Has to listen before the products are posted. MSG_RECHARGE_SUCCESS counts only if it
        // arrives while that Post is running, since the scope ends with this method.
        MSG_RECHARGE_SUCCESS.Listen(handOver, _ => isGranted = true);
        MSG_PAY_DISTRIBUTE_PRODUCTS.Post(productID);
        return isGranted;
    }

    private void Refund(StorePurchase purchase)
    {
        // No RechargeData is added, so a refunded order never counts as a recharge; the save below
        // keeps the returned money and the closed order together.
        Store.Refund(purchase);
        UICommonTools.ShowTips("till_refunded");
        MSG_PAY_RESULT.Post(purchase.ProductID, PayResult.Cancelled);
        RTSManager.GetInstance().SaveToServer();
    }

    private void Record(StorePurchase purchase, PaymentProductInfo product)
    {
        var player = Player.GetInstance();
        // A table price of "4.99" gives 499; a text that cannot be parsed gives 0.
        var cents = product.CentOfUSDPrice;
        player.Data.RechargeData.Add(new RechargeData(purchase.OrderID, purchase.ProductID, cents, TimeHelper.GetTimeStamp_UTC()));
        player.SetPlayerFlag(Player.PLAYER_FLAG_FIRST_RECHARGE_FLAG, true);
        BIEventHelper.SendTrackrEvenueEvent(product, Store.Describe(product), purchase);
        MSG_PAY_RESULT_PRICE.Post(cents);
        MSG_FIRST_RECHARGE_STATE_CHANGE.Post();
        player.CheckRechargeEvent();
    }

    /// <summary>
    /// Falls back to the table's price, such as "USD 4.99", while the store is not ready or has no
    /// listing for the product.
    /// </summary>
    private string PriceOf(PaymentProductInfo product) =>
        (Store.IsReady ? Store.Describe(product)?.PriceText : null) ?? $"USD {product.TableUSDPrice}";

    private void OnPay(string paymentId)
    {
        BIEventHelper.SendEvent("pay_start", ("product_id", paymentId), ("usd_price", DisplayProductPrice(paymentId)));
        if (GetPaymentProductInfo(paymentId) is not { } product || !Store.IsReady)
        {
            OnPurchaseFailed(paymentId, PurchaseFailureReason.ProductUnavailable);
            return;
        }

        // Fixed before the player is asked and carried by the order, so that OnPurchaseCompleted
        // can compare it with the period at handover.
        var period = SalePeriods.Of(product);
        if (period == EventRun.Over)
        {
            UICommonTools.ShowTips("till_over");
            MSG_PAY_RESULT.Post(paymentId, PayResult.Cancelled);
            return;
        }

        Store.Purchase(product, period, this);
    }

    private void OnArchiveLoaded()
    {
        // Lowered before the replay, or OnPurchaseCompleted would put each purchase straight back
        // on the list.
        _awaitsArchive = false;
        StorePurchase[] paid = [.. _heldBack];
        _heldBack.Clear();
        Array.ForEach(paid, OnPurchaseCompleted);
    }
}
