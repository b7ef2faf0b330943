using System.Globalization;

namespace Server.Tables;

/// <summary>The game's "baseconfig": settings by the id of their row, each with parameters that count from 1.</summary>
public static class BaseConfig
{
    private static readonly Dictionary<int, Dictionary<string, string>> Rows = GameTables.ReadById("baseconfig");

    public static int Whole(int id, int parameter = 1) => int.Parse(Text(id, parameter));

    public static double Number(int id, int parameter = 1) => double.Parse(Text(id, parameter), CultureInfo.InvariantCulture);

    private static string Text(int id, int parameter) => Rows[id][$"Parameter{parameter}"];
}
