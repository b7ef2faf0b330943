namespace Protocol;

/// <summary>An attack on the player.</summary>
public sealed class PvpRecordData : PvpPlayer
{
    /// <summary>The defender's; above 0 when the defence held.</summary>
    public int ScoreChange { get; set; }

    public long RecordTime { get; set; }

    /// <summary>It has been avenged.</summary>
    public bool Revenge { get; set; }

    /// <summary>When the attacker's rest after a defeat began. Nobody is kept from a revenge by it.</summary>
    public long ColdTime { get; set; }
}
