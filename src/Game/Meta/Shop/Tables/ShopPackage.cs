namespace Game.Meta;

/// <summary>
/// A priced bundle of goods with its quota, its look and the conditions of its sale. A currency below 0 means the store.
/// A blank cell, like -1, means that a condition does not apply.
/// </summary>
[Table("shop_package")]
public sealed record ShopPackage(
    int id,
    [Field("PackageName")] string nameKey,
    [Field("GoodIDs")] int goodsID,
    [Field("PaymentType")] int currencyType = -1,
    float price = 0,
    [Field("PriceID")] string paymentID = "",
    [Field("QuotaType")] ShopPackageLimitType limitType = ShopPackageLimitType.NotLimit,
    [Field("QuotaNum")] int purchaseTimes = 999_999,
    [Field("Label")] ShopPackageLabelType labelType = ShopPackageLabelType.None,
    int discount = 0,
    [Field("Layout")] ShopPackageLayout layoutType = ShopPackageLayout.CommonPanel_4Goods,
    [Field("BG")] string backgroundAssetName = "",
    [Field("BG1")] string background1AssetName = "",
    [Field("AnimatType")] OrnamentAssetType ornamentAssetType = OrnamentAssetType.None,
    [Field("Animat")] string ornamentAssetName = "",
    int popUp_Type = -1,
    int OnShelve_00 = -1,
    int OffShelve_00 = -1,
    [Field("OnShelve_01")] string OnSystemOpen = "-1",
    [Field("OnShelve_02")] int OnPackageGone = -1,
    [Field("OnShelve_03")] string OnDate = "-1",
    [Field("OnShelve_04")] int OnLiveTime = -1,
    [Field("OnShelve_05")] int OnPassOver = -1,
    [Field("OnShelve_06")] int OnRoleOwned = -1,
    [Field("OnShelve_07")] int OnLevelReached = -1,
    [Field("OnShelve_08")] int[]? OnRoleStar = null,
    [Field("OffShelve_01")] int OffSoldOut = -1,
    [Field("OffShelve_02")] int OffPackageGone = -1,
    [Field("OffShelve_03")] string OffDate = "-1",
    [Field("OffShelve_04")] int OffBuff = -1,
    [Field("OffShelve_05")] int OffRoleOwned = -1,
    [Field("OffShelve_06")] long OffShelfTime = -1,
    [Field("OffShelve_07")] long OffLiveTime = -1)
{
    public const int Absent = -1;

    private readonly SaleDate? _onDay = SaleDate.Read(OnDate);
    private readonly SaleDate? _offDay = SaleDate.Read(OffDate);

    public bool IsFree => price <= 0;

    public bool IsSoldAtStore => !IsFree && currencyType < 0;

    /// <summary>The first second of the sale on the player's clock, if the row gives a date.</summary>
    public long? OnShelfDate => _onDay?.LastUntil(TimeHelper.GetTimeStamp());

    public long? OffShelfDate => _offDay?.NextAfter(OnShelfDate ?? 0);
}
