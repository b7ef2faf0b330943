/*
 * Enters the caller for the season and lists their opponents, which are drawn anew on a refresh or
 * when the ladder needs them.
 */
using Server.Api;
using Server.Fights;

namespace Server.Arena;

/// <summary>Whom the caller may challenge.</summary>
[Api("pvpfightlist")]
public sealed class GetOpponents(ArenaStore arena) : IGameApi
{
    public object Handle(ApiCall call) => arena.Visit(call.UserId, (ladder, now) =>
    {
        ladder.Join(now);
        var own = ladder.Own;
        var refreshes = call.Text("refresh") == "true";
        // A refresh of any other type counts as free, and only the time stamp of the kind used
        // moves.
        if (refreshes && call.Text("refreshType") == PvpFightList.PaidRefresh)
        {
            own.PaidRefreshAt = now;
        }
        else if (refreshes)
        {
            own.FreeRefreshAt = now;
        }

        if (refreshes || ladder.NeedsOpponents)
        {
            ladder.DrawOpponents(now);
        }

        var rows = own.Opponents.Select(rival => Fighters.Row(
            ladder.TeamOf(rival),
            new PvpFightData { Score = ladder.ScoreOf(rival, now), ColdTime = own.BeatenAt.GetValueOrDefault(rival) }));
        return new PvpFightList { FightList = [.. rows], GoldTimeStamp = own.PaidRefreshAt, AdTimeStamp = own.FreeRefreshAt };
    });
}
