namespace Protocol;

/// <summary>An opponent on offer.</summary>
public sealed class PvpFightData : PvpPlayer
{
    public long Score { get; set; }

    /// <summary>When their rest after a defeat began.</summary>
    public long ColdTime { get; set; }
}
