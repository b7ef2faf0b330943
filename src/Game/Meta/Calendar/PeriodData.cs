namespace Game.Meta;

/// <summary>How far a player has come in one period.</summary>
public sealed class PeriodData
{
    public string Id { get; set; } = "";

    /// <summary>The activities created so far.</summary>
    public int times { get; set; }

    /// <summary>The place of the next activity in the library.</summary>
    public int index { get; set; }

    /// <summary>0 while the period is locked.</summary>
    public long openTimestamp { get; set; }

    /// <summary>The run that has ended last.</summary>
    public ActivityData? lastRun { get; set; }
}
