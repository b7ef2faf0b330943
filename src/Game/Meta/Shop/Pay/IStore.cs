namespace Game.Meta;

/// <summary>A place that takes payment. It reports on the main thread, once for each purchase.</summary>
public interface IStore
{
    bool IsReady { get; }

    /// <summary>Runs at every login. A paid purchase that was never confirmed is reported again after it.</summary>
    void Initialize(IReadOnlyCollection<PaymentProductInfo> products, IStoreListener listener);

    /// <summary>Null for a product that the store does not sell.</summary>
    StoreListing? Describe(PaymentProductInfo product);

    /// <summary>The store hands the period back with the purchase.</summary>
    void Purchase(PaymentProductInfo product, long period, IStoreListener listener);

    /// <summary>Says that the goods have been handed over.</summary>
    void Confirm(StorePurchase purchase);

    /// <summary>Gives the money back, because the goods can no longer be handed over.</summary>
    void Refund(StorePurchase purchase);
}
