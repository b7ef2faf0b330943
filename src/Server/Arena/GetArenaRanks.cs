using Protocol;
using Server.Api;
using Server.Fights;

namespace Server.Arena;

/// <summary>The ladder of the caller's zone; asking for it enters the caller for the season.</summary>
[Api("pvprank")]
public sealed class GetArenaRanks(ArenaStore arena) : IGameApi
{
    public object Handle(ApiCall call) => arena.Visit(call.UserId, (ladder, now) =>
    {
        ladder.Own.Power = call.Amount("power");
        if (ladder.Own.League.Count == 0)
        {
            ladder.Join(now);
        }

        var rows = ladder.Standings(now).Select((entry, index) =>
            Fighters.Row(ladder.TeamOf(entry.UserId), new PvpRank { Score = entry.Score, Rank = index + 1, ZoneId = ladder.Own.Zone }));
        var reply = new PvpRankResp { Result = ApiResult.Success, RankData = [.. rows] };
        reply.SelfData = reply.RankData.Single(row => row.Uid == $"{call.UserId}");
        reply.SelfData.FightPower = ladder.Own.Power.Big();
        return reply;
    });
}
