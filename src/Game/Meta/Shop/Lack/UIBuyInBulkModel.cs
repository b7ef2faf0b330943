namespace Game.Meta;

/// <summary>A package that can be bought several times at once.</summary>
/// <param name="limitedPurchaseCount">0 or less for no limit.</param>
public sealed class UIBuyInBulkModel(
    int currencyType, int unitPrice, int dropID, int limitedPurchaseCount,
    string packageNameKey, CurrencyObtainPass currencyObtainPass) : UIModel
{
    public int currencyType { get; } = currencyType;
    public int unitPrice { get; } = unitPrice;
    public int dropID { get; } = dropID;
    public int limitedPurchaseCount { get; } = limitedPurchaseCount;
    public string packageNameKey { get; } = packageNameKey;
    public CurrencyObtainPass currencyObtainPass { get; } = currencyObtainPass;

    /// <summary>What one unit holds when there is no drop id.</summary>
    public DropResult? dropResult { get; set; }

    /// <summary>Hears success, count and user data of every attempt to pay.</summary>
    public Action<bool, int, object?>? onPurchasedCallback { get; set; }

    public object? userData { get; set; }
}
