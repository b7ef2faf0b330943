using Game.Events.PurchaseEvents;

namespace Game.Events.Sheep;

/// <summary>The leaderboard of the sheep event.</summary>
public sealed class PurchaseEventSheepRankBoard() : PurchaseEventRankBoard(RankType.PurchaseEventSheep)
{
    protected override PurchaseEvent Event => SheepEvent.Current;
}
