namespace Game.Tests;

/// <summary>Gives a test the game's real tables and texts without booting the game.</summary>
public static class PackedTables
{
    private static readonly string Folder = GameContent.PathOf($"streaming/config_{ConfigLoad.CommonTag}");

    // Tables never change once read, so all tests share one reading.
    private static readonly Lazy<TableDatas.Table[]> Tables = new(() =>
        [.. FilesIn(GameConstants.CSVAssets).Select(path => TableDatas.Table.ReadFile(Path.GetFileNameWithoutExtension(path), path))]);

    /// <summary>Call it after making the host; <see cref="TableDatas.LoadCsv"/> then replaces single tables with fixtures.</summary>
    public static void Load()
    {
        foreach (var table in Tables.Value)
        {
            TableDatas.Put(table);
        }

        foreach (var path in FilesIn("Bina"))
        {
            DataCenter.Loaders[Path.GetFileName(path)].LoadData(File.ReadAllBytes(path));
        }

        Localization.Init();
    }

    private static string[] FilesIn(string kind) =>
        Directory.Exists(Path.Combine(Folder, kind)) ? Directory.GetFiles(Path.Combine(Folder, kind)) : [];
}
