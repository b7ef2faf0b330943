namespace Game.Modes.Urban;

/// <param name="limitType">1 for life, 2 weekly, 3 monthly; the server knows when the counts start again.</param>
[Table("war_shop")]
public sealed record CityWarChapterPackageTableData(
    [Field("ID")] int id,
    [Field("War_ID")] int chapterID,
    [Field("PackageType")] int limitType,
    [Field("PurchaseLimit")] int limitTimes,
    [Field("DropID")] int dropID,
    [Field("PackageName")] string packageNameKey,
    [Field("PriceID")] string payID);
