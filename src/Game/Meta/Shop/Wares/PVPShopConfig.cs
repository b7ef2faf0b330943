namespace Game.Meta;

/// <summary>The shelves of each kind of currency shop, and the terms of a paid refresh.</summary>
public static class PVPShopConfig
{
    private const int RefreshConfig = 375;

    /// <summary>From one renewal of a daily shop to the next, counted from midnight.</summary>
    public static int ShopRefreshHours => Math.Clamp(BaseConfig.Int(RefreshConfig), 1, 24);

    public static int ShopRefreshFreeCount => BaseConfig.Int(RefreshConfig, 2);

    public static int ShopRefreshCoinType => BaseConfig.Int(RefreshConfig, 3);

    public static int ShopRefreshRiseCost => BaseConfig.Int(RefreshConfig, 4);

    /// <summary>A shelf's place in this list is its index everywhere else.</summary>
    public static List<PVPShelvesInfo> GetShelvesInfos(PVPActivityShopType kind) =>
        [.. Rows<PVPShelvesInfo>.All.Where(shelf => shelf.actType == kind).OrderBy(shelf => shelf.number)];
}
