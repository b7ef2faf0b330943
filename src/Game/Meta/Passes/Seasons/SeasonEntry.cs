namespace Game.Meta;

/// <summary>The main screen's button to a season, there while one runs and with its icon.</summary>
public abstract class SeasonEntry : EntranceEntry
{
    protected abstract ISeasonPass Pass { get; }

    protected override string View => Pass.View;

    protected override bool IsAvailable => Running != null;

    protected override bool HasRedpoint => Running is { } season && (season.HasTask || season.HasReward);

    protected override long SecondsLeft => Running?.LeftTime ?? 0;

    protected override string Icon => Running?.PassInfo.IconEntryUIRes ?? base.Icon;

    private PassBundle? Running => Pass.CurPassBundle;
}
