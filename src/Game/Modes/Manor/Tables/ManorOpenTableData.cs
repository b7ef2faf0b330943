namespace Game.Modes.Manor;

/// <summary>One period of the manor. A row of "manor_time" repeats, and each of its runs is a period with an id of its own.</summary>
public sealed record ManorOpenTableData(int id, int type, long startTime, long endTime, int robotId)
{
    public const string Table = "manor_time";
    private const int RunsPerRow = 10000;

    public static ManorOpenTableData? Find(int id) =>
        TableDatas.TryGetRow(Table, id / RunsPerRow, out var row) ? Run(row, id % RunsPerRow) : null;

    /// <summary>The run of a row that has not ended at that moment; the only one of a row that does not repeat.</summary>
    public static ManorOpenTableData At(TableDatas.RowHandle row, long now) => Run(row, RunAt(row, now));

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
