namespace Game.Roles;

/// <summary>The saved heroes.</summary>
public sealed partial class RTSRoleData : ArchivesModelBase
{
    public partial int CurrentRoleID { get; set; }

    /// <summary>A hero is owned exactly when it has an entry here.</summary>
    public partial KwdDictionary<int, RTSRoleItemData> DataDic { get; set; }

    /// <summary>Set once the promotion levels were moved to the longer ladder.</summary>
    public partial bool Moidfy_1_1_6 { get; set; }

    /// <summary>Pieces by role id, also of heroes not yet owned.</summary>
    public partial KwdDictionary<int, int> PieceDic { get; set; }
}
