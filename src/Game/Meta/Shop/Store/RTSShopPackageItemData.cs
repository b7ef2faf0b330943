namespace Game.Meta;

/// <summary>The purchases of one package; other features keep the records of their own packages in it too.</summary>
public sealed partial class RTSShopPackageItemData : ArchivesModelBase
{
    public partial int PackageID { get; set; }
    public partial int RemainingPurchaseTimes { get; set; }
    public partial int SumOfPurchase { get; set; }

    /// <summary>The last evaluated <see cref="OnOffShelfStatus"/>.</summary>
    public partial int OnShelfStatus { get; set; }

    public partial bool IsEverOnShelfBefore { get; set; }

    /// <summary>When the package first went on shelf, or when its weekly window was last served.</summary>
    public partial long OnShelfStamp { get; set; }
}
