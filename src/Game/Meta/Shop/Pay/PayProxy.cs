namespace Game.Meta;

/// <summary>
/// The one way to sell something at the store. The seller's callback grants the goods; a purchase that arrives with no seller waiting
/// goes to the method marked with <see cref="GrantsAttribute"/> for its product.
/// </summary>
public sealed class PayProxy : SingletonObject<PayProxy>, IChangeUser
{
    private const int MaskSeconds = 60;

    private static readonly Dictionary<Acquisition, Action<PaymentProductInfo>> Granters =
        Handlers.Find<GrantsAttribute, Acquisition, Action<PaymentProductInfo>>(mark => mark.Method);

    private readonly Dictionary<string, (Action<bool, object?>? Callback, object? Userdata)> _waiting = [];
    private readonly StorePaymentController _store = StorePaymentController.GetInstance();

    public PayProxy()
    {
        MSG_PAY_RESULT.Listen(SingletonManager.GameScope, OnReceivedPaymentResult);
        MSG_PAY_DISTRIBUTE_PRODUCTS.Listen(SingletonManager.GameScope, OnReceiveDistributeProducts);
    }

    public static bool HasGranter(Acquisition method) => Granters.ContainsKey(method);

    /// <summary>Whether a seller waits for the product, or a feature grants it without one.</summary>
    public bool CanDeliver(PaymentProductInfo product) =>
        _waiting.ContainsKey(product.CommodityId) || HasGranter((Acquisition)product.AcquisitionMethod);

    /// <summary>The callback runs at most once, and only for the latest purchase of a product.</summary>
    public void PayInReal(string paymentID, Action<bool, object?>? payCallback, object? userdata)
    {
        UIManager.GetInstance().Open<UITopMaskView>(new UITopMaskModel(useSafeTimer: true, MaskSeconds));
        if (_waiting.ContainsKey(paymentID))
        {
            DebugLog.Error($"@PayProxy: add an existing key to PaymentCallbackDic. paymentID={paymentID}");
        }

        // Stored first, because a store may answer at once.
        _waiting[paymentID] = (payCallback, userdata);
        MSG_PAY_EVENT.Post(paymentID);
    }

    /// <summary>For a seller that has nothing to do when the purchase fails.</summary>
    public void PayInReal(string paymentID, Action grant) => PayInReal(paymentID, (success, _) =>
    {
        if (success)
        {
            grant();
        }
    }, userdata: null);

    public string DisplayProductPrice(string paymentID) => _store.DisplayProductPrice(paymentID);

    [GameStep(GamePhase.Initialized, 1)]
    public void Init() => _store.Init();

    public void ChangeUser() => _waiting.Clear();

    private void OnReceiveDistributeProducts(string paymentID)
    {
        CallBack(paymentID, success: true);
        UIManager.GetInstance().CloseTopMask();
    }

    private void OnReceivedPaymentResult(string paymentID, PayResult result)
    {
        if (result == PayResult.Completed)
        {
            return;
        }

        if (result != PayResult.Cancelled)
        {
            UICommonTools.ShowTips("tips文字key06");
        }

        UIManager.GetInstance().CloseTopMask();
        CallBack(paymentID, success: false);
    }

    private void CallBack(string paymentID, bool success)
    {
        if (_store.GetPaymentProductInfo(paymentID) is not { } product)
        {
            return;
        }

        if (_waiting.Remove(paymentID, out var seller))
        {
            seller.Callback?.Invoke(success, seller.Userdata);
        }
        else if (success)
        {
            Granters.GetValueOrDefault((Acquisition)product.AcquisitionMethod)?.Invoke(product);
        }

        MSG_PAY_PROXY_RESULT.Post(product.AcquisitionMethod, product.GameProductID, success);
        if (success)
        {
            MSG_RECHARGE_SUCCESS.Post(paymentID);
            RTSManager.GetInstance().SaveToServer();
        }
    }
}
