using System.Reflection;

namespace Server.Tables;

/// <summary>The game's own tables that the server needs; the project file lists and embeds them. Their cells hold no commas.</summary>
public static class GameTables
{
    private static readonly Assembly Files = typeof(GameTables).Assembly;

    /// <summary>The rows of a table, each with its cells by column name, from all the folders that hold a part of it.</summary>
    public static List<Dictionary<string, string>> Read(string table) =>
        [.. Files.GetManifestResourceNames().Where(name => name.Split('/')[^1] == table + ".csv").SelectMany(ReadFile)];

    private static List<Dictionary<string, string>> ReadFile(string name)
    {
        using var reader = new StreamReader(Files.GetManifestResourceStream(name)!);
        var lines = reader.ReadToEnd().Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries).Select(line => line.Split(',')).ToList();
        var columns = lines[0].Select(title => title.Split('>')[0]).ToList();
        return [.. lines.Skip(1).Select(cells => columns.Zip(cells).ToDictionary())];
    }
}
