namespace Game.Config;

/// <summary>The level catalogue, with navigation along the chains of levels.</summary>
public sealed partial class LevelTableDataCenter : SingletonObject<LevelTableDataCenter>
{
    public enum OperationType
    {
        Previous,
        Next,
    }

    public IReadOnlyDictionary<int, LevelTableData> Levels => TableCache.Get<Catalogue>().Levels;

    /// <summary>Builds the catalogue now, so that the first level does not have to.</summary>
    [DigestsTables]
    public static void Init() => TableCache.Get<Catalogue>();

    public LevelTableData? GetLevelTableData(int levelID) => Levels.GetValueOrDefault(levelID);

    public LevelTableData? GetLevelTableDataByOperation(int levelID, OperationType type) =>
        GetLevelTableDataByOperation(GetLevelTableData(levelID), type);

    public LevelTableData? GetLevelTableDataByOperation(LevelTableData? ltd, OperationType type) =>
        ltd == null ? null : GetLevelTableData(type == OperationType.Previous ? ltd.previousLevelID : ltd.nextLevelID);

    public LevelTableData? GetFirstLevelWithLevelType(int levelType) =>
        Levels.Values.FirstOrDefault(level => level.levelType == levelType) is { } any ? DateBackToOriginal(any.levelID) : null;

    /// <summary>The first level of the chain that holds a level; null when that chain is broken or loops.</summary>
    public LevelTableData? DateBackToOriginal(int levelID)
    {
        var level = GetLevelTableData(levelID);
        for (var steps = 0; level != null && steps < Levels.Count; steps++)
        {
            if (level.previousLevelID == LevelTableData.None)
            {
                return level;
            }

            level = GetLevelTableData(level.previousLevelID);
        }

        Log.Error($"The chain of level {levelID} has no first level: check column PreviousLevelID.");
        return null;
    }

    private sealed class Catalogue : ITableCache
    {
        public IReadOnlyDictionary<int, LevelTableData> Levels { get; } = LevelTableDataUtils.CreateTableDataMap();
    }
}
