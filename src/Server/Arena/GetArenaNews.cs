using Server.Api;

namespace Server.Arena;

/// <summary>Whether a rank prize waits for the caller, and whether they have been attacked since they last looked.</summary>
[Api("pvpredpoint")]
public sealed class GetArenaNews(ArenaStore arena) : IGameApi
{
    public object Handle(ApiCall call)
    {
        var own = arena.Visit(call.UserId, (ladder, _) => ladder.Own);
        return new PvpRankRedPointResp
        {
            DayReward = arena.LastPrize(call.UserId, own, ArenaMail.Day) is { Prize.Rank: > 0, IsTaken: false },
            WeekReward = arena.LastPrize(call.UserId, own, ArenaMail.Season) is { Prize.Rank: > 0, IsTaken: false },
            FightRecord = own.AttackCount > own.SeenAttacks,
        };
    }
}
