namespace Game.Meta;

/// <summary>One product of the store. Its id is the one that sellers pass to <see cref="PayProxy.PayInReal"/>.</summary>
[Table("application_payment")]
public sealed record PaymentProductInfo(
    [Field("ID")] string Key,
    [Field("USDPrice")] string TableUSDPrice,
    int AcquisitionMethod,
    int GameProductID,
    string Name = "",
    string Description = "",
    string ProductID = "",
    [Field("ProductType")] int ProductTypeCell = 1)
{
    private const int Consumable = 0;
    private const int Subscription = 2;

    public string CommodityId => string.IsNullOrEmpty(ProductID) ? Key : ProductID;

    public int ProductType => ProductTypeCell == 1 ? Consumable : Subscription;

    public int CentOfUSDPrice => CellParser.TryParse(TableUSDPrice, out float price) ? (int)MathF.Round(price * 100) : 0;
}
