using Server.Players;
using Server.Robots;
using Server.Saves;

namespace Server.Ranks;

/// <summary>A board of the best in this world, whose scores stand in people's saves; with the same score the stronger leads.</summary>
public abstract class SavedBoard<TRow> : IScoredSaves
    where TRow : RankRow
{
    private readonly RobotRoster _robots;
    private readonly SavedScores _scores;
    private readonly SaveReader<TRow> _people;
    private readonly string _name;

    /// <param name="robots">They take part too.</param>
    /// <param name="saves">Where the people's rows are read.</param>
    /// <param name="scores">Finds the best of the people.</param>
    /// <param name="name">Under which the board's scores are stored.</param>
    protected SavedBoard(RobotRoster robots, SaveStore saves, SavedScores scores, string name)
    {
        (_robots, _scores, _name) = (robots, scores, name);
        _people = new SaveReader<TRow>(saves, save => OfPerson(SavedProfile.Read(save), save));
    }

    public IEnumerable<TRow> Standings() => Standings([0]);

    /// <summary>The standings of some seasons together.</summary>
    public IEnumerable<TRow> Standings(IEnumerable<long> seasons) =>
        seasons.SelectMany(season => _scores.Best(_name, season, Leaderboards.ListedPlayers))
            .Select(_people.Of).OfType<TRow>().Concat(Robots())
            .OrderByDescending(ScoreOf)
            .ThenByDescending(row => RankRow.Magnitude(row.FightPower))
            .ThenBy(row => row.Uid, StringComparer.Ordinal);

    public IEnumerable<SavedScore> ScoresIn(PvpPlayerInfoModel player, SaveBundle save) => OfPerson(player, save) is { } row
        ? [new SavedScore(_name, SeasonOf(row), ScoreOf(row), RankRow.Magnitude(row.FightPower))]
        : [];

    /// <summary>The row of one player; null for somebody who does not take part.</summary>
    protected TRow? Of(long userId) =>
        _robots.Find(userId) is { } robot ? OfRobot(robot, _robots.WorldDays) : _people.Of(userId);

    /// <summary>Null for a person who does not take part.</summary>
    protected abstract TRow? OfPerson(PvpPlayerInfoModel player, SaveBundle save);

    /// <summary>Null for a robot who does not take part.</summary>
    protected abstract TRow? OfRobot(Robot robot, double worldDays);

    protected abstract double ScoreOf(TRow row);

    /// <summary>Always 0 on a board that never starts anew.</summary>
    protected virtual long SeasonOf(TRow row) => 0;

    private IEnumerable<TRow> Robots()
    {
        var days = _robots.WorldDays;
        return _robots.All.Select(robot => OfRobot(robot, days)).OfType<TRow>();
    }
}
