namespace Game.Core;

/// <summary>When the player first played and which days have been counted, on the player's local clock.</summary>
public sealed partial class RTSTime : ArchivesModelBase
{
    public partial long FirstPlayTimeStamp { get; set; }

    /// <summary>The distinct days on which the game has run.</summary>
    public partial int PlayedDays { get; set; }

    /// <summary>The day stamp that was counted last.</summary>
    public partial int ValidDayStamp { get; set; }

    /// <summary>The latest UTC midnight that the game has seen pass.</summary>
    public partial long LatestUtcMidnight { get; set; }

    /// <summary>The day stamps counted before the last one, so that none has its turn again.</summary>
    public partial KwdList<int> EarlierDays { get; set; }

    /// <summary>The first days that have been dated anew because they seemed to lie ahead, the latest last.</summary>
    public partial KwdList<long> DoubtedFirstDays { get; set; }
}
