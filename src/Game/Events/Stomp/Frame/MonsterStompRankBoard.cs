using Game.Events.PurchaseEvents;

namespace Game.Events.Stomp;

/// <summary>The leaderboard of the monster stomp.</summary>
public sealed class MonsterStompRankBoard() : PurchaseEventRankBoard(RankType.MonsterStomp)
{
    protected override PurchaseEvent Event => MonsterStompEvent.Current;
}
