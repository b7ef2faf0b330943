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

    public RewardRecord Of(int level)
    {
        while (rewardRecords.Count <= level)
        {
            rewardRecords.Add(new RewardRecord());
        }

        return rewardRecords[level];
    }
}
