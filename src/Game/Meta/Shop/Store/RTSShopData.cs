namespace Game.Meta;

public sealed partial class RTSShopData : ArchivesModelBase
{
    public partial KwdDictionary<int, RTSShopShelfItemData> ShelfDataDic { get; set; }
    public partial KwdDictionary<int, RTSShopPackageItemData> PackageDataDic { get; set; }
    public partial int PurchaseTimes { get; set; }
    public partial bool AlreadyCollectedGift { get; set; }

    /// <summary>The year and the week, day or month of the last renewal.</summary>
    public partial RTSKeyValuePairData WeeklyReshStamp { get; set; }
    public partial RTSKeyValuePairData DailyRefreshStamp { get; set; }
    public partial RTSKeyValuePairData MonthlyRefreshStamp { get; set; }

    /// <summary>The first second of the day on which each pop-up package was last offered.</summary>
    public partial KwdDictionary<int, long> PopUpPackageStamp { get; set; }

    public partial RTSPVPShopData BlueShopData { get; set; }
    public partial RTSTillData Till { get; set; }
}
