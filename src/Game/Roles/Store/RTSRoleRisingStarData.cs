namespace Game.Roles;

/// <summary>What was taken of the gift for one star of one hero.</summary>
public sealed partial class RTSRoleRisingStarData : ArchivesModelBase
{
    public partial int RoleID { get; set; }

    public partial int StarNum { get; set; }

    public partial bool CollectedFreeAward { get; set; }

    public partial int BuyPackageTimes { get; set; }
}
