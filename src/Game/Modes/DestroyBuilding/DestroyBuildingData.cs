namespace Game.Modes.DestroyBuilding;

/// <summary>The record of one weekday's skyline.</summary>
public sealed class DestroyBuildingData
{
    public int infoId { get; set; }

    /// <summary>The day that the record is of; by it last week's is known, also after a week without a login.</summary>
    public int day { get; set; }

    public FightData lastHighestDamage { get; set; } = new();
    public FightData highestDamage { get; set; } = new();
    public List<RTSMember> members { get; set; } = [];

    /// <summary>The chests taken.</summary>
    public List<int> getRewords { get; set; } = [];

    /// <summary>Kept for the day's own reward, which nothing grants yet.</summary>
    public bool dayFirstReword { get; set; }

    /// <summary>Counted from 0.</summary>
    public int lastRank { get; set; }

    public int curRank { get; set; }

    /// <summary>The trial has not been visited yet.</summary>
    public bool dayFirstRed { get; set; } = true;
}
