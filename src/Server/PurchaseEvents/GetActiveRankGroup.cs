using Server.Api;

namespace Server.PurchaseEvents;

/// <summary>The leaderboard of the caller's group in a purchase event.</summary>
[Api("activerankgroup")]
public sealed class GetActiveRankGroup(PurchaseEventBoard board) : IGameApi
{
    public object Handle(ApiCall call) => board.Standings(PurchaseEventRun.Of(call), call.UserId);
}
