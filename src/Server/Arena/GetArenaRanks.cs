/*
 * Enters the caller for the season and answers with the ladder, the caller's own row and their
 * last day and season prizes. Enter runs inside the visit and hands the standings out, while the
 * fighters' details and the mails are looked up after it has ended. A prize counts as taken once
 * its mail has been received.
 */
using Server.Api;
using Server.Fights;

namespace Server.Arena;

/// <summary>The ladder of the caller's zone; asking for it enters the caller for the season.</summary>
[Api("pvprank")]
public sealed class GetArenaRanks(ArenaStore arena, Fighters fighters) : IGameApi
{
    private const int ListedPlayers = 100;

    public object Handle(ApiCall call)
    {
        // The others' saves are looked into afterwards, when nobody has to wait for it.
        var (standings, own) = arena.Visit(call.UserId, (ladder, now) => Enter(ladder, call.Amount("power"), now));
        var rows = standings.Select(entry => Fighters.Row(
            fighters.Of(entry.UserId, ArenaLadder.Defence), new PvpRank { Score = entry.Score, Rank = entry.Rank, ZoneId = own.Zone }));
        var reply = new PvpRankResp { Result = ApiResult.Success, RankData = [.. rows] };
        // Single throws unless the caller has exactly one row, so the standings must include them
        // even when they rank below ListedPlayers.
        reply.SelfData = reply.RankData.Single(row => row.Uid == $"{call.UserId}");
        reply.SelfData.FightPower = own.Power.Big();
        var (day, isDayTaken) = arena.LastPrize(call.UserId, own, ArenaMail.Day);
        var (season, isSeasonTaken) = arena.LastPrize(call.UserId, own, ArenaMail.Season);
        (reply.DayRank, reply.DayRewardTime, reply.DayRankRewardState) = (day.Rank, day.Time, isDayTaken ? 1 : 0);
        (reply.WeekRank, reply.WeekRewardTime, reply.WeekRankRewardState) = (season.Rank, season.Time, isSeasonTaken ? 1 : 0);
        return reply;
    }

    private static (List<(long UserId, int Score, int Rank)> Standings, ArenaStanding Own) Enter(ArenaLadder ladder, double power, long now)
    {
        ladder.Own.Power = power;
        ladder.Join(now);
        return (ladder.Standings(now, ListedPlayers), ladder.Own);
    }
}
