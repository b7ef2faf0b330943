namespace Game.Modes.Lord;

/// <summary>What the lord feature keeps on the player's side.</summary>
public sealed partial class RTSLordData : ArchivesModelBase
{
    /// <summary>The daily counters, by the ids in <see cref="LordProxy"/>.</summary>
    public partial KwdDictionary<int, int> IntDIc { get; set; }

    public partial KwdList<int> RoleInfoList { get; set; }

    /// <summary>The reports that were paid before there was a book of deals, which takes them over.</summary>
    public partial KwdDictionary<string, bool> PaidMails { get; set; }

    public partial long InvincibleEndTime { get; set; }

    /// <summary>The first attack is still to offer the team picker.</summary>
    public partial bool FirstLogin { get; set; } = true;

    public partial KwdList<RoleInfo> PvpRoles { get; set; }

    /// <summary>From when the next attack grows back; 0 while none is used.</summary>
    public partial long AddAttackCountStemp { get; set; }
}
