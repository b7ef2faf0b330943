using Newtonsoft.Json;

namespace Game.Meta;

/// <summary>What the records of all season passes hold. The timestamps are seconds of the local clock.</summary>
public abstract class SeasonData
{
    // A saved record lists its members in this order, and the seasons' own ones among these.
    protected const int Purchases = 1;
    protected const int Claims = 3;
    private const int Calendar = 2;
    private const int Last = 4;

    public string passId { get; set; } = "";

    public int passScore { get; set; }

    [JsonProperty(Order = Calendar)]
    public long startTimestamp { get; set; }

    [JsonProperty(Order = Calendar)]
    public long closeTimestamp { get; set; }

    /// <summary>When the daily tasks are drawn anew.</summary>
    [JsonProperty(Order = Calendar)]
    public long dayTaskTimestamp { get; set; }

    [JsonProperty(Order = Calendar)]
    public long weekTaskTimestamp { get; set; }

    [JsonProperty(Order = Calendar)]
    public int extraCount { get; set; }

    [JsonProperty(Order = Calendar)]
    public List<int> taskIds { get; set; } = [];

    /// <summary>Whether the season has introduced itself at a login.</summary>
    [JsonProperty(Order = Last)]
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
