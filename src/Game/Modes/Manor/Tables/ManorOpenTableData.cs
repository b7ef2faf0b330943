namespace Game.Modes.Manor;

/// <summary>One period of the manor. A row of "manor_time" repeats, and each of its runs is a period with an id of its own.</summary>
public sealed record ManorOpenTableData(int id, int type, long startTime, long endTime, int robotId)
{
    private const string Table = "manor_time";
    private const int RunsPerRow = 10000;

    /// <summary>For every row the period that runs at that moment, or else the next one to open.</summary>
    public static IEnumerable<ManorOpenTableData> Upcoming(long now) =>
        TableDatas.GetRows(Table).Select(row => Run(row, RunAt(row, now))).Where(period => period.endTime > now);

    /// <summary>The period that opens next, whatever runs at that moment.</summary>
    public static ManorOpenTableData? Next(long now) => Upcoming(now)
        .SelectMany(period => Upcoming(period.endTime).Prepend(period))
        .Where(period => period.startTime > now)
        .MinBy(period => period.startTime);

    public static ManorOpenTableData? Find(int id) =>
        TableDatas.TryGetRow(Table, id / RunsPerRow, out var row) ? Run(row, id % RunsPerRow) : null;

    private static long Interval(TableDatas.RowHandle row) => (long)row.Int("RepeatDays") * TimeHelper.SecondsPerDay;

    private static int RunAt(TableDatas.RowHandle row, long now) =>
        Interval(row) > 0 && now - Run(row, 0).endTime is >= 0 and var since ? (int)(since / Interval(row)) + 1 : 0;

    private static ManorOpenTableData Run(TableDatas.RowHandle row, int run) => new(
        (row.IntID * RunsPerRow) + run,
        row.Int("ActivityType"),
        TimeHelper.ParseDataTime(row.Text("StartTime")) + (run * Interval(row)),
        TimeHelper.ParseDataTime(row.Text("EndTime")) + (run * Interval(row)),
        row.Int("RobotGroupID"));
}
