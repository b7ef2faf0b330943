/*
 * Reads files through FileReadWrite into one TableData per file name, without folder or extension,
 * and answers lookups in unknown tables with empty results. Tables stay until Init clears them or
 * a file of the same name replaces them.
 */
namespace Game.Config;

/// <summary>Plain CSV files from any folder, kept by file name; it shares nothing with the configuration tables.</summary>
public sealed class TableRead
{
    private readonly Dictionary<string, TableData> _tables = [];

    public static TableRead Instance { get; } = new();

    public void Init() => _tables.Clear();

    public void ReadCustomPath(string folder)
    {
        foreach (var file in Directory.EnumerateFiles(folder, "*.csv"))
        {
            Read(file);
        }
    }

    public void ReadCustomFile(string file) => Read(file);

    public void Read(string filePath)
    {
        var content = FileReadWrite.Read(filePath);
        // A missing, unreadable or empty file leaves an earlier table of that name in place.
        if (content.Length == 0)
        {
            return;
        }

        var table = new TableData();
        table.SetData(content);
        // The table is stored only after parsing, so lookups do not meet a half-filled one.
        _tables[Path.GetFileNameWithoutExtension(filePath)] = table;
    }

    public string GetData(string tableName, int key, string column) => _tables.GetValueOrDefault(tableName)?.GetData(key, column) ?? "";

    public List<int> GetKeyList(string tableName) => _tables.GetValueOrDefault(tableName)?.GetKeyList() ?? [];

    public List<string> GetFieldList(string tableName) => _tables.GetValueOrDefault(tableName)?.GetFieldList() ?? [];
}
