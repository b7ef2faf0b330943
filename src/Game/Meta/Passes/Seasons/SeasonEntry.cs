namespace Game.Meta;

/// <summary>The main screen's button to a season, there while one runs.</summary>
public abstract class SeasonEntry : EntranceEntry
{
    protected abstract Season? Running { get; }

    protected override bool IsAvailable => Running != null;

    protected override bool HasRedpoint => Running is { } season && (season.HasTask || season.HasReward);

    protected override long SecondsLeft => Running?.LeftTime ?? 0;
}
