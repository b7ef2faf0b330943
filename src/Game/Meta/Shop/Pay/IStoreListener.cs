namespace Game.Meta;

/// <summary>Hears the reports of an <see cref="IStore"/>.</summary>
public interface IStoreListener
{
    void OnInitialized();

    void OnPurchaseCompleted(StorePurchase purchase);

    void OnPurchaseFailed(string productID, PurchaseFailureReason reason);
}
