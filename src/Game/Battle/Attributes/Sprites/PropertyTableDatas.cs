/*
 * Loads the unit table and the level difficulty table into dictionaries when the instance is
 * built, then answers lookups from memory. Unit lookups go straight to the row by id. Level
 * lookups take two steps: Difficulty finds the level's difficulty row, and Stage picks the pair
 * for the stage asked for. Missing data gives null, zero or a neutral factor instead of an
 * exception, except for a level without a row of its own, which is left to TableDatas.
 */
using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>The base attributes of every unit, and how much stronger each level makes its monsters.</summary>
public sealed class PropertyTableDatas : ITableCache
{
    public const string TABLE_LEVEL_DIFF_NAME = "level_difficulty";

    private readonly Dictionary<int, PropertyTableData> _sprites =
        TableDatas.GetRows(TABLE_SPRITE).Select(row => new PropertyTableData(row)).ToDictionary(data => data.TableID);

    private readonly Dictionary<int, LevelDiffPropertyTableData> _difficulties =
        TableDatas.GetRows(TABLE_LEVEL_DIFF_NAME).Select(row => new LevelDiffPropertyTableData(row)).ToDictionary(data => data.id);

    public static PropertyTableDatas GetInstance() => TableCache.Get<PropertyTableDatas>();

    public PropertyTableData? GetPropertyTableData(int key)
    {
        // A missing unit gives null in either case; the flag decides just whether it is logged.
        if (!_sprites.TryGetValue(key, out var data) && OUTPUT_PRODEBUG)
        {
            Log.Error($"PropertyTableDatas doesn't have key:{key}");
        }

        return data;
    }

    /// <summary>
    /// Zero may mean a real zero, an unknown unit or an attribute without a column.
    /// </summary>
    public OperationData GetPropertyTableData(int spriteID, int key) => GetPropertyTableData(spriteID)?[key] ?? OperationData.Zero;

    /// <summary>
    /// False for an unknown unit and for a coefficient of zero or less; value is then 0 and must
    /// not be used as a divisor.
    /// </summary>
    public bool Get_Dynamic_Attack_Change_coefficient(int spriteID, out float value)
    {
        value = Math.Max(0, _sprites.GetValueOrDefault(spriteID)?.Dynamic_Attack_Change_coefficient ?? 0);
        return value > 0;
    }

    public bool Get_Dynamic_HP_MAX_Change_coefficient(int spriteID, out float value)
    {
        value = Math.Max(0, _sprites.GetValueOrDefault(spriteID)?.Dynamic_HP_MAX_Change_coefficient ?? 0);
        return value > 0;
    }

    public (float Mantissa, int Power) GetLevelDiffAttack(int levelID, int index) => Stage(Difficulty(levelID)?.AttackList, index);

    public (float Mantissa, int Power) GetLevelDiffHp(int levelID, int index) => Stage(Difficulty(levelID)?.HpList, index);

    public (float Mantissa, int Power) GetLevelDiffDrop(int levelID, int index) => Stage(Difficulty(levelID)?.DropList, index);

    /// <summary>
    /// An index outside the list takes the nearest stage: with three stages, 5 gives the third and
    /// -1 the first. Without a difficulty row the pair (1, 0) stands for factor 1.
    /// </summary>
    private static (float, int) Stage(IReadOnlyList<(float, int)>? stages, int index) =>
        stages is null ? (1, 0) : stages[Math.Clamp(index, 0, stages.Count - 1)];

    private LevelDiffPropertyTableData? Difficulty(int levelID)
    {
        var isThemeLevel = LevelTableDataCenter.GetInstance().GetLevelTableData(levelID)?.levelType == LEVEL_TYPE_ACTIVITY_THEME;
        // The constant serves twice: as the table's name and, here, as the column of the level's
        // row that holds the difficulty id.
        var id = TableDatas.GetRow(isThemeLevel ? "activity_theme_level" : "level", levelID).Int(TABLE_LEVEL_DIFF_NAME);
        if (!_difficulties.TryGetValue(id, out var difficulty) && OUTPUT_PRODEBUG)
        {
            Log.Error($"m_levelDiffDatas doesn't have key:{id} ");
        }

        return difficulty;
    }
}
