using Server.Players;
using Server.Robots;
using Server.Saves;
using Server.Tables;

namespace Server.Ranks;

/// <summary>Everybody in this world by the farthest main level reached; on the same level the stronger one leads.</summary>
[Service]
public sealed class StageBoard(RobotRoster robots, SaveStore saves)
{
    private const string MainLevelType = "1";

    private static readonly int[] MainLevels =
        [.. GameTables.Read("level").Where(row => row["Type"] == MainLevelType).Select(row => int.Parse(row["ID"])).Order()];

    // Unpacking a save is the costly part, so each is read once. The map is replaced whole and never changed, which needs no lock.
    private Dictionary<SaveStamp, StageRankRow?> _people = [];

    public IEnumerable<StageRankRow> Standings() => People().Concat(Robots())
        .OrderByDescending(row => row.StageId)
        .ThenByDescending(row => row.FightPower.Power + Math.Log10(row.FightPower.Number))
        .ThenBy(row => row.Uid, StringComparer.Ordinal);

    private IEnumerable<StageRankRow> Robots()
    {
        var days = robots.WorldDays;
        return robots.All.Select(robot =>
            new StageRankRow(robot.Profile(days), MainLevels[Math.Min(robot.MainLevel(days), MainLevels.Length) - 1]));
    }

    private IEnumerable<StageRankRow> People()
    {
        var known = _people;
        var people = saves.LatestStamps().ToDictionary(stamp => stamp, stamp => known.GetValueOrDefault(stamp) ?? Read(stamp.UserId));
        _people = people;
        return people.Values.OfType<StageRankRow>();
    }

    private StageRankRow? Read(long userId)
    {
        if (saves.Latest(userId) is not { } packed)
        {
            return null;
        }

        var save = SaveCodec.Unpack(packed);
        var reached = SavedModule.Of(save, "r_t_s_level_data")["MaxEpisodeIDOfMainType"].Int;
        return new StageRankRow(SavedProfile.Read(save), MainLevels.Contains(reached) ? reached : MainLevels[0]);
    }
}
