namespace Game.Meta;

/// <summary>One run of an activity. The timestamps are seconds of the player's local clock.</summary>
public sealed class ActivityData
{
    public string Id { get; set; } = "";

    public string location { get; set; } = "";

    public string periodId { get; set; } = "";

    /// <summary>Part of the saved record, but always 0: the points are a currency.</summary>
    public int score { get; set; }

    public long beginTimestamp { get; set; }

    public long playTimestamp { get; set; }

    public long cdTimestamp { get; set; }

    public long endTimestamp { get; set; }

    public int seed { get; set; }

    public int refreshCount { get; set; }

    public long refreshTimestamp { get; set; }

    public int[] buyWareCount { get; set; } = new int[ActivityConfig.ShelfSlots];

    public int buyTicketCount { get; set; }

    public int[] buyBonusCount { get; set; } = new int[ActivityConfig.BonusSlots];

    public int levelMode { get; set; } = 1;

    public int showInfoCount { get; set; }
}
