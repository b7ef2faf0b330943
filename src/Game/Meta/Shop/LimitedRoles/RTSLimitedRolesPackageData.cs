namespace Game.Meta;

public sealed partial class RTSLimitedRolesPackageData : ArchivesModelBase
{
    public partial KwdDictionary<int, KwdList<int>> GroupID2OpeningPackageIDs { get; set; }
    public partial KwdDictionary<int, RTSLimitedRolesPackageItemData> PackageID2Data { get; set; }

    /// <summary>The day since first play on which the screen last opened by itself.</summary>
    public partial int AutoPopupDay { get; set; } = -1;
}
