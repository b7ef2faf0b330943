/*
 * Builds one board for each weekday at construction and keeps it. Of picks a single board for the
 * leaderboard request, while ScoresIn passes one save through all boards and joins their scores.
 */
using Server.Ranks;
using Server.Robots;
using Server.Saves;

namespace Server.DestroyBuilding;

/// <summary>The boards of all weekdays.</summary>
[Service]
public sealed class Skylines(RobotRoster robots, SaveStore saves, SavedScores scores) : IScoredSaves
{
    private const int Weekdays = 7;

    private readonly SkylineBoard[] _boards =
        [.. Enumerable.Range(1, Weekdays).Select(weekday => new SkylineBoard(robots, saves, scores, weekday))];

    /// <summary>
    /// Weekdays count from 1, so 7 is index 6; 0 or 8 gives null.
    /// </summary>
    public SkylineBoard? Of(long weekday) => weekday is >= 1 and <= Weekdays ? _boards[weekday - 1] : null;

    public IEnumerable<SavedScore> ScoresIn(PvpPlayerInfoModel player, SaveBundle save) =>
        _boards.SelectMany(board => board.ScoresIn(player, save));
}
