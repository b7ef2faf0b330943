namespace Game.Meta;

/// <summary>The player's record of one season. The timestamps are seconds of the local clock.</summary>
public sealed class PassData
{
    public int passId { get; set; }

    public int passScore { get; set; }

    public bool isVip1 { get; set; }

    public bool isVip2 { get; set; }

    public long closeTimestamp { get; set; }

    public long dayTaskTimestamp { get; set; }

    public long weekTaskTimestamp { get; set; }

    public int extraCount { get; set; }

    public List<int> taskIds { get; set; } = [];

    /// <summary>The levels claimed on the free, the gold and the luxury track.</summary>
    public HashSet<int>[] claims { get; set; } = [[], [], []];

    /// <summary>Whether the season has introduced itself at a login.</summary>
    public bool login { get; set; }
}
