namespace Game.Events.Activities;

/// <summary>A package of the parties' shops. A negative currency is real money.</summary>
[Table("crazyparty_shop")]
public sealed record ActivityCrazyPartyTableData(
    [Field("ID")] int packageID,
    [Field("PackageName")] string nameKey,
    [Field("GoodIDs")] int dropID,
    [Field("Label")] int labelType,
    [Field("PaymentType")] int currencyType,
    float price,
    int resetType,
    int quotaNum,
    [Field("PriceID")] string paymentID = "")
{
    public bool IsDaily => resetType == 1;

    public bool IsFree => price <= 0;
}
