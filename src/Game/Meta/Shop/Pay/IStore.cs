namespace Game.Meta;

/// <summary>A place that takes payment. It reports on the main thread, once for each purchase.</summary>
public interface IStore
{
    bool IsReady { get; }

    /// <summary>Runs at every login. A paid purchase that was never confirmed is reported again after it.</summary>
    void Initialize(IReadOnlyCollection<PaymentProductInfo> products, IStoreListener listener);

    /// <summary>Null for a product that the store does not sell.</summary>
    StoreListing? Describe(PaymentProductInfo product);

    void Purchase(PaymentProductInfo product, IStoreListener listener);

    /// <summary>Says that the goods have been handed over.</summary>
    void Confirm(StorePurchase purchase);
}
