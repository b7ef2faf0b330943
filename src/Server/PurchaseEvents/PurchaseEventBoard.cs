/*
 * Report checks the time and the total before it files a score with RivalGroups; Standings finds
 * the caller's group there and turns its entries into rows. Both use the run's id as the key,
 * which keeps the scores of different runs apart.
 */
using Server.Http;
using Server.Players;
using Server.Ranks;
using Server.Robots;
using Server.Storage;

namespace Server.PurchaseEvents;

/// <summary>The rank groups of the monster stomp and of the sheep event.</summary>
[Service]
public sealed class PurchaseEventBoard(Database database, PlayerDirectory players, RobotRoster robots, TimeProvider clock)
{
    private const int RobotsPerGroup = 20;
    private const int LeastRobotScore = 50;
    private const int MostRobotScore = 1700;
    private const int LateUploadSeconds = 60;

    private readonly RivalGroups _groups = new(database, players, robots, "purchase_event_scores");

    private long Now => clock.UnixSeconds();

    public void Report(PurchaseEventRun run, long userId, long total)
    {
        // Scores are taken from a minute before the start to a minute after the end: for a run
        // from 1000 to 2000, from 940 to 2060 inclusive.
        if (Now < run.Start - LateUploadSeconds || Now - LateUploadSeconds > run.End)
        {
            throw new RefusedException("That event is not running.");
        }

        // The upper limit matters because Standings casts scores to int.
        _groups.Report($"{run.Id}", userId, total is > 0 and <= int.MaxValue ? total : throw new RefusedException("That is no score."));
    }

    /// <summary>The caller's own group, whichever they name; one who has not scored has none and sees the first.</summary>
    public RankReply Standings(PurchaseEventRun run, long userId)
    {
        // Null means no score yet: group 0 is shown, but GroupId stays empty in the reply.
        var group = _groups.GroupOf($"{run.Id}", userId);
        // The share of the run that has passed, such as 0.5 at 1500 for a run from 1000 to 2000.
        // Without the cast the integer division would give 0 until the end; after the end the
        // value exceeds 1.
        var elapsed = (double)(Now - run.Start) / (run.End - run.Start);
        var rows = _groups.Standings($"{run.Id}", group ?? 0, new(run.Id, RobotsPerGroup, LeastRobotScore, MostRobotScore, elapsed))
            .Select(entry => new ScoreRankRow(entry.Player, (int)entry.Score));
        return new RankReply(rows, userId) { Id = run.Id, GroupId = group == null ? "" : $"{run.Id}-{group}" };
    }
}
