namespace Protocol;

/// <summary>A place in a zone's ladder.</summary>
public sealed class PvpRank : PvpPlayer
{
    public long Score { get; set; }

    /// <summary>From 1; 0 for none.</summary>
    public int Rank { get; set; }

    public int ZoneId { get; set; }
}
