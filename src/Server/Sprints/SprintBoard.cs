/*
 * Checks each sprint request against the sprint_rivals table and leaves scores and grouping to one
 * RivalGroups. Report and Standings both find the table row by run.Row, so Id 1203 uses row 3, but
 * store and look up under run.Key, which keeps repeats and differing windows apart.
 */
using Server.Http;
using Server.Players;
using Server.Ranks;
using Server.Robots;
using Server.Storage;
using Server.Tables;

namespace Server.Sprints;

/// <summary>The rank groups of the sprints.</summary>
[Service]
public sealed class SprintBoard(Database database, PlayerDirectory players, RobotRoster robots, TimeProvider clock)
{
    private const int RobotsPerGroup = 29;
    private const int LateUploadSeconds = 60;

    private static readonly Dictionary<int, (double Least, double Most)> Rivals = GameTables.Read("sprint_rivals")
        .ToDictionary(row => int.Parse(row["ID"]), row => ((double)long.Parse(row["Least"]), (double)long.Parse(row["Most"])));

    private readonly RivalGroups _groups = new(database, players, robots, "sprint_scores");

    private long Now => clock.UnixSeconds();

    public void Report(SprintRun run, long userId, double total)
    {
        // A run from 1000 to 2000 takes scores from 940 to 2060. The allowance is taken from Now,
        // not added to End, which comes from the caller and could overflow.
        if (!Rivals.ContainsKey(run.Row) || Now < run.Start - LateUploadSeconds || Now - LateUploadSeconds > run.End)
        {
            throw new RefusedException("That sprint is not running.");
        }

        _groups.Report(run.Key, userId, total);
    }

    /// <summary>The caller's own group, whichever they name; one who has none yet sees the first.</summary>
    public RankReply Standings(SprintRun run, long userId)
    {
        var (least, most) = Rivals.TryGetValue(run.Row, out var range) ? range : throw new RefusedException("That is no sprint.");
        var group = _groups.GroupOf(run.Key, userId);
        // The last argument is the share of the run elapsed: 0.25 at 1250 in a run from 1000 to
        // 2000. SprintRun.Of ensures start < end, so the divisor is not zero.
        var rivals = new RivalGroups.Rivals(run.Id, RobotsPerGroup, least, most, (double)(Now - run.Start) / (run.End - run.Start));
        var rows = _groups.Standings(run.Key, group ?? 0, rivals).Select(entry => new SprintRankRow(entry.Player, entry.Score));
        return new RankReply(rows, userId) { Id = run.Id, GroupId = group == null ? "" : $"{run.Id}-{group}" };
    }
}
