/*
 * Marks the entrance while a turn can be made, with a point chosen by whether it is free.
 */
namespace Game.Meta;

public sealed class UIRouletteEntryView : EntranceEntry
{
    protected override bool WantsAttention => RouletteSystem.GetInstance().EnableTurn();

    protected override RedpointNode.ePointType? Point =>
        WantsAttention ? RedpointNode.PointFor(RouletteSystem.GetInstance().IsFreeReolette(), hasVideo: true) : null;
}
