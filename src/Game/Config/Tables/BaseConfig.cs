/*
 * Each read fetches the row by id, turns the parameter number into a column name and leaves the
 * conversion to RowHandle. Scalars fall back to the caller's value when the row is absent or the
 * cell is blank or does not convert; lists come back empty for an absent row or a blank cell.
 */
namespace Game.Config;

/// <summary>Typed reads of the global parameters: row id of "baseconfig", then the number of its "Parameter" column.</summary>
public static class BaseConfig
{
    public const string TableName = "baseconfig";

    /// <summary>
    /// Built once, so that reads of Parameter0 to Parameter15 do not join strings each time.
    /// </summary>
    private static readonly string[] Columns = [.. Enumerable.Range(0, 16).Select(number => "Parameter" + number)];

    public static string Text(int id, int parameter = 1) => Read(id, parameter, "");

    public static int Int(int id, int parameter = 1, int fallback = 0) => Read(id, parameter, fallback);

    public static long Long(int id, int parameter = 1, long fallback = 0) => Read(id, parameter, fallback);

    public static float Float(int id, int parameter = 1, float fallback = 0) => Read(id, parameter, fallback);

    public static int[] Ints(int id, int parameter = 1, char delimiter = CellParser.ListDelimiter) => Split<int>(id, parameter, delimiter);

    public static float[] Floats(int id, int parameter = 1, char delimiter = CellParser.ListDelimiter) =>
        Split<float>(id, parameter, delimiter);

    /// <summary>
    /// Column(3) comes from the array, while Column(16) lies past its end and is joined on the
    /// spot.
    /// </summary>
    public static string Column(int parameter) =>
        parameter >= 0 && parameter < Columns.Length ? Columns[parameter] : "Parameter" + parameter;

    private static T Read<T>(int id, int parameter, T fallback) =>
        TableDatas.GetRow(TableName, id) is { Vaild: true } row ? row.Value(Column(parameter), fallback) : fallback;

    private static T[] Split<T>(int id, int parameter, char delimiter) =>
        TableDatas.GetRow(TableName, id) is { Vaild: true } row ? row.Values<T>(Column(parameter), delimiter) : [];
}
