using Protocol;
using Server.Api;

namespace Server.Arena;

/// <summary>Whether the caller has been attacked since they last looked.</summary>
[Api("pvpredpoint")]
public sealed class GetArenaNews(ArenaStore arena) : IGameApi
{
    public object Handle(ApiCall call) =>
        arena.Visit(call.UserId, (ladder, _) => new PvpRankRedPointResp { FightRecord = ladder.Own.AttackCount > ladder.Own.SeenAttacks });
}
