namespace Game.Modes.Arena;

/// <summary>What the player has bought and taken in one period of the arena pass.</summary>
public sealed class ArenaPassData
{
    public string passId { get; set; } = "";

    public bool isVip { get; set; }

    public long startTimestamp { get; set; }

    public long closeTimestamp { get; set; }

    public int extraCount { get; set; }

    /// <summary>By level; the first belongs to none.</summary>
    public List<RewardRecord> rewardRecords { get; set; } = [];

    /// <summary>Nobody sets it, but it belongs to the agreed form.</summary>
    public bool login { get; set; }

    /// <summary>What the player had when the clock left the period, in case that it comes back; null while it is on.</summary>
    public long? restingPoints { get; set; }

    public RewardRecord Of(int level)
    {
        MakeRoom(level);
        return rewardRecords[level];
    }

    /// <summary>A table that has grown since the period began needs more.</summary>
    public void MakeRoom(int lastLevel)
    {
        while (rewardRecords.Count <= lastLevel)
        {
            rewardRecords.Add(new RewardRecord());
        }
    }
}
