using Protocol;
using Server.Players;
using Server.Robots;
using Server.Saves;

namespace Server.Ranks;

/// <summary>A board of everybody in this world, whose scores stand in people's saves; with the same score the stronger leads.</summary>
public abstract class SavedBoard<TRow>
    where TRow : RankRow
{
    private readonly RobotRoster _robots;
    private readonly SaveStore _saves;
    private readonly SaveReader<TRow> _people;

    protected SavedBoard(RobotRoster robots, SaveStore saves)
    {
        (_robots, _saves) = (robots, saves);
        _people = new SaveReader<TRow>(saves, save => OfPerson(SavedProfile.Read(save), save));
    }

    public IEnumerable<TRow> Standings() => _saves.LatestStamps().Select(_people.Of).OfType<TRow>().Concat(Robots())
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
        var days = _robots.WorldDays;
        return _robots.All.Select(robot => OfRobot(robot, days)).OfType<TRow>();
    }
}
