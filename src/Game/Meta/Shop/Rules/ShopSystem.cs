namespace Game.Meta;

/// <summary>The shop's rules: which packages are on shelf, and what may be said of a shelf.</summary>
public sealed partial class ShopSystem : SingletonObject<ShopSystem>
{
    public const int FirstPurchaseGift_GoodsID = 10055001;
    public const int PackageShelfID = 100521;

    private const int FirstRechargeGiftConfig = 437;

    private readonly CheckOnOffShelfFunction _conditions = new();

    public ShopTableDatas tableDatas { get; } = new();

    public int FirstPurchaseGift_GoodsID_New => BaseConfig.Int(FirstRechargeGiftConfig, 1, FirstPurchaseGift_GoodsID);

    private static ShopProxy Store => ShopProxy.GetInstance();

    /// <summary>Evaluates a package and stores the answer; one without a row is off shelf.</summary>
    public OnOffShelfStatus CheckPackage(int packageID)
    {
        var status = Rows<ShopPackage>.Find(packageID) is { } package ? _conditions.Check(package) : OnOffShelfStatus.OffShelf;
        Store.SetPackageOnShelfStatus(packageID, status);
        return status;
    }

    /// <summary>Whether the package is on shelf now, with a purchase left.</summary>
    public bool CanBuy(ShopPackage package) =>
        CheckPackage(package.id) == OnOffShelfStatus.OnShelf && Store.RecordOf(package).RemainingPurchaseTimes > 0;

    public void CheckShlef(int shelfID) => Check(PackagesOf(shelfID));

    public void CheckAllPackages() => Check(Rows<ShopPackage>.All);

    /// <summary>The stored status; nothing is evaluated.</summary>
    public OnOffShelfStatus GetPackageOnShelfStatus(int packageID) =>
        (OnOffShelfStatus?)Store.GetPackageStorageData(packageID)?.OnShelfStatus ?? OnOffShelfStatus.OffShelf;

    /// <summary>Whether a gift, which is a package with a price below 0, waits on the shelf.</summary>
    public bool HasRedpoint(int shelfID) => SellsBelow(Rows<ShopShelf>.Find(shelfID), 0);

    /// <summary>Whether anything free can be taken from an unlocked shelf.</summary>
    public bool HasFreePackage(int shelfID) =>
        Rows<ShopShelf>.Find(shelfID) is { IsUnlocked: true } shelf && SellsBelow(shelf, float.Epsilon);

    public bool CheckAllPackagesSoldOutOrOffShelfInSpecialShelf(int shelfID)
    {
        CheckShlef(shelfID);
        return !PackagesOf(shelfID).Any(CanBuy);
    }

    /// <summary>Whether the shelf is unlocked, out of its pop-up pause and has something to sell.</summary>
    public bool CheckShopShelfCouldDisplayOrNot(int shelfID) => SellsBelow(FindDisplayable(shelfID), float.PositiveInfinity);

    /// <summary>The records of the packages that a displayable shelf sells now.</summary>
    public List<RTSShopPackageItemData> GetShopPackageInfo(int shelfID) => OffersOf(shelfID).ConvertAll(Store.RecordOf);

    /// <summary>When the first of the shelf's timed offers ends; -1 when it has none.</summary>
    public long GetLastTimeOfShelf(int shelfID)
    {
        long? first = null;
        foreach (var packageID in FindDisplayable(shelfID)?.packageIDs ?? [])
        {
            if (Rows<ShopPackage>.Find(packageID) is { OffShelfTime: >= 0 } package && CanBuy(package))
            {
                first = Math.Min(first ?? long.MaxValue, Store.RecordOf(package).OnShelfStamp + package.OffShelfTime);
            }
        }

        return first ?? -1;
    }

    private static IEnumerable<ShopPackage> PackagesOf(int shelfID) => Rows<ShopShelf>.Find(shelfID)?.Packages ?? [];

    private static ShopShelf? FindDisplayable(int shelfID) =>
        Store.CheckShlefIsNotCDing(shelfID) && Rows<ShopShelf>.Find(shelfID) is { IsUnlocked: true } shelf ? shelf : null;

    // The main screen asks all the time, so this must not allocate.
    private bool SellsBelow(ShopShelf? shelf, float price)
    {
        foreach (var packageID in shelf?.packageIDs ?? [])
        {
            if (Rows<ShopPackage>.Find(packageID) is { } package && package.price < price && CanBuy(package))
            {
                return true;
            }
        }

        return false;
    }

    private List<ShopPackage> OffersOf(int shelfID) => [.. FindDisplayable(shelfID)?.Packages.Where(CanBuy) ?? []];

    private void Check(IEnumerable<ShopPackage> packages)
    {
        foreach (var package in packages)
        {
            CheckPackage(package.id);
        }
    }
}
