/*
 * Turns the layer table into records, kept both as a list sorted by id and as a dictionary by id.
 * CacheConfig has to run before GetItem or GetMaxLayerID, which both throw while the cache is
 * empty.
 */
namespace Game.Modes.Dungeons;

/// <summary>The layers of the endless dungeon, which run 1, 2, 3, ... A look-up that finds nothing answers -1.</summary>
public sealed class EndlessDungeonCacheData : ITableCache
{
    private const string TableName = "zombie_dungeon_level";

    private Dictionary<int, EndlessDungeonTableDataItem> _layers = [];

    public IReadOnlyList<EndlessDungeonTableDataItem> Items { get; private set; } = [];

    public void CacheConfig()
    {
        Items = [.. TableDatas.GetRows(TableName).Select(Read).OrderBy(layer => layer.ID)];
        _layers = Items.ToDictionary(layer => layer.ID);
    }

    /// <summary>
    /// Throws for an unknown id; only GetLayerIDOfLevel answers -1.
    /// </summary>
    public EndlessDungeonTableDataItem GetItem(int layerID) => _layers[layerID];

    /// <summary>
    /// Relies on the sorting by id in CacheConfig.
    /// </summary>
    public int GetMaxLayerID() => Items[^1].ID;

    public int GetLayerIDOfLevel(int levelID) => Items.FirstOrDefault(layer => layer.LevelID == levelID)?.ID ?? -1;

    /// <summary>
    /// The columns count from 1 and the arrays from 0, so the daily drop of wave 7 lies at index 6.
    /// </summary>
    private static EndlessDungeonTableDataItem Read(TableDatas.RowHandle row) => new(
        row.IntID,
        row.Int("LevelID"),
        row.Text("BOSSSpine"),
        [.. Enumerable.Range(1, EndlessDungeonProxy.Milestones.Count).Select(n => row.Int($"DropID{n}"))],
        [.. Enumerable.Range(1, EndlessDungeonProxy.Waves).Select(n => row.Int($"DailyRewardDropID{n}"))]);
}
