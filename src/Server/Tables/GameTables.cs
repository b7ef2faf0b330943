using System.Reflection;

namespace Server.Tables;

/// <summary>The game's own tables that the server needs; the project file lists and embeds them.</summary>
public static class GameTables
{
    // A resource is called "lead.csv/" and the folder that its file lies in.
    private const string FolderMark = ".csv/";

    private static readonly Assembly Files = typeof(GameTables).Assembly;

    public static IEnumerable<string> Names =>
        Files.GetManifestResourceNames().Where(name => name.Contains(FolderMark)).Select(NameOf).Distinct();

    /// <summary>
    /// The rows of a table in the order of their ids, each with all its cells by column. As for the game, the files of one name meet by
    /// column and id.
    /// </summary>
    public static List<Dictionary<string, string>> Read(string table)
    {
        var files = Files.GetManifestResourceNames().Where(name => name.Contains(FolderMark) && NameOf(name) == table).ToList();
        if (files.Count == 0)
        {
            throw new InvalidOperationException($"The table {table} is missing; add it to the server's project file.");
        }

        var (columns, rows) = (new List<string>(), new Dictionary<string, Dictionary<string, string>>());
        files.ForEach(file => Merge(file, columns, rows));
        foreach (var row in rows.Values)
        {
            columns.ForEach(column => row.TryAdd(column, ""));
        }

        return rows.Keys.All(id => long.TryParse(id, out _))
            ? [.. rows.OrderBy(row => long.Parse(row.Key)).Select(row => row.Value)]
            : [.. rows.OrderBy(row => row.Key, StringComparer.Ordinal).Select(row => row.Value)];
    }

    public static Dictionary<int, Dictionary<string, string>> ReadById(string table) =>
        Read(table).ToDictionary(row => int.Parse(row["ID"]));

    private static string NameOf(string resource) => resource.Split(FolderMark)[0];

    private static void Merge(string file, List<string> columns, Dictionary<string, Dictionary<string, string>> rows)
    {
        using var reader = new StreamReader(Files.GetManifestResourceStream(file)!);
        var (text, offset, cells) = (reader.ReadToEnd(), 0, new List<string>());
        Csv.ReadLine(cells, text, ref offset);
        var titles = cells.Select(title => title.Split('>')[0]).ToArray();

        // The first column holds the id, whatever each file calls it.
        titles[0] = columns.Count > 0 ? columns[0] : titles[0];
        columns.AddRange(titles.Except(columns));
        while (Csv.ReadLine(cells, text, ref offset))
        {
            if (Csv.IsBlank(cells))
            {
                continue;
            }

            if (!rows.TryGetValue(cells[0], out var row))
            {
                rows[cells[0]] = row = [];
            }

            foreach (var (title, cell) in titles.Zip(cells).Where(pair => pair.Second.Length > 0))
            {
                row[title] = cell;
            }
        }
    }
}
