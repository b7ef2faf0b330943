/*
 * Holds the saved progress of one guest package, which LimitedRolesPackageProxy creates on demand
 * and moves between the three states.
 */
namespace Game.Meta;

public sealed partial class RTSLimitedRolesPackageItemData : ArchivesModelBase
{
    /// <summary>
    /// Being 0, this is the state of a new record without any assignment.
    /// </summary>
    public const int Idle = 0;
    public const int Open = 1;
    public const int Resting = -1;

    public partial int PackageID { get; set; }
    public partial int Status { get; set; }
    public partial int OpenTimes { get; set; }

    /// <summary>When the present open or resting period began.</summary>
    public partial long TimeStamp { get; set; }

    public partial int BuyTimes { get; set; }
    public partial KwdDictionary<int, bool> CheckInData { get; set; }
    /// <summary>
    /// Stays -1 unless the package is open.
    /// </summary>
    public partial int OpenDay { get; set; } = -1;
}
