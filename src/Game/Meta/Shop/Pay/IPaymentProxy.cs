namespace Game.Meta;

/// <summary>What features may ask about the store's products.</summary>
public interface IPaymentProxy
{
    delegate void DelProductCurrencyInfos(string productID, string content);

    PaymentProductInfo? GetPaymentProductInfo(string productID);

    /// <summary>The store's own price text once it is ready, and the table's price until then.</summary>
    string DisplayProductPrice(string productID);

    /// <summary>The listener hears every price when the store becomes ready.</summary>
    void AddProductItemsInfoListener(DelProductCurrencyInfos? listener);

    void RemoveProductItemsInfoListener(DelProductCurrencyInfos? listener);
}
