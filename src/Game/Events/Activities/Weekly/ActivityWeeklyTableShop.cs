namespace Game.Events.Activities;

/// <summary>A package of a weekly activity, free or sold at the store.</summary>
[Table("activityweek_shop")]
public sealed record ActivityWeeklyTableShop(
    [Field("ID")] int packageId,
    string activityId,
    [Field("UnlockLv")] int level,
    [Field("GoodIDs")] int dropId,
    float price,
    [Field("QuotaNum")] int limitNum,
    int resetType,
    string priceId = "")
{
    public bool IsDaily => resetType == 1;

    public bool IsFree => price <= 0;
}
