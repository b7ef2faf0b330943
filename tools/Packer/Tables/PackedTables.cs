namespace Packer;

/// <summary>Gives the checks the game's own view of the tables that this run has packed.</summary>
public static class PackedTables
{
    public static string Folder(PackContext context) =>
        Path.Combine(context.Output, StreamingSummaryStep.Folder, $"config_{ConfigLoad.CommonTag}");

    public static void Load(PackContext context)
    {
        foreach (var path in Directory.GetFiles(Path.Combine(Folder(context), GameConstants.CSVAssets)))
        {
            TableDatas.Put(TableDatas.Table.ReadFile(Path.GetFileNameWithoutExtension(path), path));
        }
    }
}
