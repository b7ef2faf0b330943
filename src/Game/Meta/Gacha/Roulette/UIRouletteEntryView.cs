namespace Game.Meta;

public sealed class UIRouletteEntryView : EntranceEntry
{
    protected override bool HasRedpoint => RouletteSystem.GetInstance().EnableTurn();

    protected override bool WantsAttention => HasRedpoint;

    protected override RedpointNode.ePointType PointType =>
        RouletteSystem.GetInstance().IsFreeReolette() ? RedpointNode.ePointType.Redpoint : RedpointNode.ePointType.VideoIcon;
}
