namespace Game.Modes.Urban;

/// <param name="price">What the store was asked to charge; players see the store's own price.</param>
/// <param name="limitType">1 for life, 2 weekly, 3 monthly; the server knows when the counts start again.</param>
[Table("war_shop")]
public sealed record CityWarChapterPackageTableData(
    [Field("ID")] int id,
    [Field("War_ID")] int chapterID,
    [Field("PackageType")] int limitType,
    [Field("PurchaseLimit")] int limitTimes,
    [Field("DropID")] int dropID,
    [Field("PackageName")] string packageNameKey,
    [Field("BackgroundRes")] string bgAssetName,
    [Field("ToggleBgRes")] string toggleBgAssetName,
    [Field("Price")] float price,
    [Field("PriceID")] string payID);
