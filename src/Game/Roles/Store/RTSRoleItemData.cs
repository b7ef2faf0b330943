namespace Game.Roles;

/// <summary>One owned hero.</summary>
public sealed partial class RTSRoleItemData : ArchivesModelBase
{
    public partial int RoleID { get; set; }

    /// <summary>All experience ever gained.</summary>
    public partial int RoleExp { get; set; }

    public partial int PromotionLv { get; set; }

    /// <summary>By star.</summary>
    public partial KwdDictionary<int, RTSRoleRisingStarData> RisingStarDataDic { get; set; }

    /// <summary>Obtained and not yet looked at.</summary>
    public partial bool NewGet { get; set; }
}
