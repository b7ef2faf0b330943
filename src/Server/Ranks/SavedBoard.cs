using Protocol;
using Server.Players;
using Server.Robots;
using Server.Saves;

namespace Server.Ranks;

/// <summary>A board of everybody in this world, whose scores stand in people's saves; with the same score the stronger leads.</summary>
public abstract class SavedBoard<TRow>(RobotRoster robots, SaveStore saves)
    where TRow : RankRow
{
    // Unpacking a save is the costly part, so each is read once. The map is replaced whole and never changed, which needs no lock.
    private Dictionary<SaveStamp, TRow?> _people = [];

    public IEnumerable<TRow> Standings() => People().Concat(Robots())
        .OrderByDescending(ScoreOf)
        .ThenByDescending(row => RankRow.Magnitude(row.FightPower))
        .ThenBy(row => row.Uid, StringComparer.Ordinal);

    /// <summary>Null for a person who does not take part.</summary>
    protected abstract TRow? OfPerson(PvpPlayerInfoModel player, SaveBundle save);

    /// <summary>Null for a robot who does not take part.</summary>
    protected abstract TRow? OfRobot(Robot robot, double worldDays);

    protected abstract double ScoreOf(TRow row);

    private IEnumerable<TRow> Robots()
    {
        var days = robots.WorldDays;
        return robots.All.Select(robot => OfRobot(robot, days)).OfType<TRow>();
    }

    private IEnumerable<TRow> People()
    {
        var known = _people;
        var people = saves.LatestStamps().ToDictionary(stamp => stamp, stamp => known.TryGetValue(stamp, out var row) ? row : Read(stamp));
        _people = people;
        return people.Values.OfType<TRow>();
    }

    private TRow? Read(SaveStamp stamp)
    {
        if (saves.Latest(stamp.UserId) is not { } packed)
        {
            return null;
        }

        var save = SaveCodec.Unpack(packed);
        return OfPerson(SavedProfile.Read(save), save);
    }
}
