namespace Protocol;

/// <summary>An attack on the player.</summary>
public sealed class PvpRecordData : PvpPlayer
{
    /// <summary>The defender's; above 0 when the defence held.</summary>
    public int ScoreChange { get; set; }

    public long RecordTime { get; set; }

    /// <summary>It has been avenged.</summary>
    public bool Revenge { get; set; }
}
