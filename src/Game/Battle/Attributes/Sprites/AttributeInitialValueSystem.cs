/*
 * Answers one attribute's starting value for one unit as a record with just the InitialValue slot
 * filled. A "baseconfig" row for the attribute wins over any unit table. Without one, a plain
 * table id leads to the unit's base attributes, and an id paired with a difficulty leads to the
 * dungeon table, scaled by stage. Plain answers are cached per unit kind and attribute, while
 * dungeon answers are built anew on each call. ChangeUser drops both caches.
 */
using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>Provides every unit's starting values: from "baseconfig" for all units alike, else from the unit's own table row.</summary>
public sealed class AttributeInitialValueSystem() : BaseSystem(SystemType_AttributeRelated.SpriteIntialSystem)
{
    public const string TableName = "sprite_property_legion";

    /// <summary>
    /// Key for calls without a usable table id; such a call can get a "baseconfig" value but no
    /// unit value.
    /// </summary>
    private const int NoSprite = -1;

    // Starting values never change, so all units of a kind share one record.
    private readonly Dictionary<(int SpriteID, int AttributeID), AttributeFormulaParameters?> _records = [];
    /// <summary>
    /// Built at the first GetCustomValue call. Two rows with the same unit and difficulty would
    /// make ToDictionary throw there.
    /// </summary>
    private Dictionary<(int SpriteID, int Difficulty), TableDatas.RowHandle>? _legionRows;

    // The next player may have other tables.
    public override void ChangeUser()
    {
        _records.Clear();
        _legionRows = null;
    }

    public override AttributeFormulaParameters? GetAttributeFormulaParameters(int roleType, int attributeID, object? flexibleArgs)
    {
        // Matches a boxed pair such as (1001, (3, 2)): unit 1001, factor 3, stage 2. The result is
        // not stored in _records, whose key has no room for the difficulty.
        if (flexibleArgs is (int spriteID, var difficulty))
        {
            // There is no fallback to SpriteValue: if neither source has a value, the answer is
            // null.
            return CreateRecord(attributeID, CommonValue(attributeID) ?? DungeonValue(spriteID, difficulty, attributeID));
        }

        var key = (SpriteID: flexibleArgs as int? ?? NoSprite, attributeID);
        // A stored null counts as a hit, so an attribute the unit lacks is looked up once. The
        // cached object itself is returned; writing to it would change the starting value of all
        // units of that kind.
        if (!_records.TryGetValue(key, out var record))
        {
            _records[key] = record = CreateRecord(attributeID, CommonValue(attributeID) ?? SpriteValue(key.SpriteID, attributeID));
        }

        return record;
    }

    /// <summary>
    /// An unknown unit and factor pair gives zero, not null, so a record of zero can still come of
    /// it.
    /// </summary>
    public OperationData GetCustomValue(int tableID, int factor, int attributeID)
    {
        _legionRows ??= TableDatas.GetRows(TableName).ToDictionary(row => (row.Int("spriteID"), row.Int("DifficultyLv")));
        if (!_legionRows.TryGetValue((tableID, factor), out var row))
        {
            return OperationData.Zero;
        }

        return attributeID switch
        {
            COMBAT_ATTRIBUTE_ATTACK_POWER => OperationData.Create(row.Float("Attack_num"), (int)row.Float("Attack_power")),
            COMBAT_ATTRIBUTE_HP_MAX => OperationData.Create(row.Float("HP_num"), (int)row.Float("HP_power")),
            COMBAT_ATTRIBUTE_MOVING_SPEED_RUN => OperationData.Create(row.Float("RunSpeed"), 0),
            _ => OperationData.Create(PropertyTableData.PlainColumns.TryGetValue(attributeID, out var column) ? row.Float(column) : 0, 0),
        };
    }

    /// <summary>
    /// The factor 1 leaves attributes other than attack and HP as the dungeon table has them.
    /// </summary>
    public static float GetCoefficient(int stage, int attributeID) => attributeID switch
    {
        COMBAT_ATTRIBUTE_ATTACK_POWER => TableDatas.GetRow("legion_stage", stage).Float("DifficultyArgATK"),
        COMBAT_ATTRIBUTE_HP_MAX => TableDatas.GetRow("legion_stage", stage).Float("DifficultyArgHP"),
        _ => 1,
    };

    private static OperationData? CommonValue(int attributeID) => TableDatas.HasId(BaseConfig.TableName, attributeID)
        ? OperationData.Create(BaseConfig.Float(attributeID), BaseConfig.Int(attributeID, 2))
        : null;

    private static OperationData? SpriteValue(int spriteID, int attributeID) =>
        spriteID == NoSprite ? null : PropertyTableDatas.GetInstance().GetPropertyTableData(spriteID)?[attributeID];

    private OperationData? DungeonValue(int spriteID, object? difficulty, int attributeID)
    {
        // Null unless the difficulty is a pair of ints and the unit's row is marked as a dungeon
        // unit.
        if (difficulty is not (int factor, int stage)
            || Rows<SpriteRow>.Find(spriteID) is not { DynamicAttribute: DynamicAttribute.Dungeon })
        {
            return null;
        }

        // Attack_num 2 with Attack_power 3 is 2000; with a DifficultyArgATK of 1.5 the unit starts
        // at 3000.
        return GetCustomValue(spriteID, factor, attributeID) * OperationData.Create(GetCoefficient(stage, attributeID), 0);
    }

    private AttributeFormulaParameters? CreateRecord(int attributeID, OperationData? initialValue)
    {
        if (initialValue is not { } value)
        {
            return null;
        }

        var record = AttributeFormulaParameters.GetInstance(attributeID, SystemType);
        record[AttributeFormulaParameters.Type.InitialValue] = value;
        return record;
    }
}
