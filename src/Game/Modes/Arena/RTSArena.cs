namespace Game.Modes.Arena;

/// <summary>What the arena keeps on the player's side.</summary>
public sealed partial class RTSArena : ArchivesModelBase, IRankHistory
{
    /// <summary>The capsule draws counted towards each featured hero.</summary>
    public partial KwdDictionary<int, int> RoleLotteryTimes { get; set; }

    public partial KwdList<int> DefaultRoles { get; set; }

    public partial int SuccessCount { get; set; }

    public partial KwdList<RoleInfo> PvpRoles { get; set; }

    public partial int RefreshTimes { get; set; }

    /// <summary>Tickets bought since the counters were reset.</summary>
    public partial int ChallengeTimes { get; set; }

    /// <summary>The first attack is still to offer the team picker.</summary>
    public partial bool FirstLogin { get; set; } = true;

    public partial int CurrentRank { get; set; } = -1;

    public partial int LastRank { get; set; } = -1;

    public partial int PassPointTimes { get; set; }

    public partial int LastZoneId { get; set; } = 1;
}
