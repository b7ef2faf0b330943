namespace Game.Meta;

/// <summary>What the records of all season passes hold. The timestamps are seconds of the local clock.</summary>
public abstract class SeasonData
{
    public string passId { get; set; } = "";

    public int passScore { get; set; }

    public long startTimestamp { get; set; }

    public long closeTimestamp { get; set; }

    /// <summary>When the daily tasks are drawn anew.</summary>
    public long dayTaskTimestamp { get; set; }

    public long weekTaskTimestamp { get; set; }

    public int extraCount { get; set; }

    public List<int> taskIds { get; set; } = [];

    /// <summary>Whether the season has introduced itself at a login.</summary>
    public bool login { get; set; }

    /// <summary>Gives each level an entry for its claims; the first belongs to none.</summary>
    public abstract void MakeRoom(int levels);

    public abstract bool Owns(PassPoint.ItemEnum track);

    public abstract void Unlock(VipEnum product);

    public abstract bool IsClaimed(PassPoint.ItemEnum track, int level);

    public abstract void MarkClaimed(PassPoint.ItemEnum track, int level);

    protected static T EntryOf<T>(List<T> records, int level) where T : new()
    {
        while (records.Count <= level)
        {
            records.Add(new T());
        }

        return records[level];
    }
}
