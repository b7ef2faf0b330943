namespace Server.Tables;

/// <summary>The game's own tables that the server needs; the project file lists and embeds them. Their cells hold no commas.</summary>
public static class GameTables
{
    /// <summary>The rows of a table, each with its cells by column name.</summary>
    public static List<Dictionary<string, string>> Read(string table)
    {
        using var reader = new StreamReader(typeof(GameTables).Assembly.GetManifestResourceStream(table + ".csv")!);
        var lines = reader.ReadToEnd().Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries).Select(line => line.Split(',')).ToList();
        var columns = lines[0].Select(title => title.Split('>')[0]).ToList();
        return [.. lines.Skip(1).Select(cells => columns.Zip(cells).ToDictionary())];
    }
}
