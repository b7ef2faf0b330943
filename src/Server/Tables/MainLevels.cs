namespace Server.Tables;

/// <summary>The levels of the main line, in their order.</summary>
public static class MainLevels
{
    private const string MainType = "1";

    public static IReadOnlyList<int> Ids { get; } =
        [.. GameTables.Read("level").Where(row => row["Type"] == MainType).Select(row => int.Parse(row["ID"])).Order()];

    /// <summary>The number, from 1, of the level that opens a feature.</summary>
    public static int Opening(string feature)
    {
        var level = int.Parse(GameTables.Read("system_open").Single(row => row["Name"] == feature)["OpenPara0"]);
        return 1 + Ids.Index().Single(entry => entry.Item == level).Index;
    }
}
