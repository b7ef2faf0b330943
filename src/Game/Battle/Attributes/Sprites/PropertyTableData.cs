using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>The base attributes of one row of "sprite_new".</summary>
public sealed class PropertyTableData
{
    /// <summary>The columns that hold one attribute as a plain number, here and in the dungeon's own unit table.</summary>
    public static readonly IReadOnlyDictionary<int, string> PlainColumns = new Dictionary<int, string>
    {
        [COMBAT_ATTRIBUTE_HP_RECOVERY_SPEED] = "HPRestore",
        [COMBAT_ATTRIBUTE_CRIT_RATE] = "Critical",
        [COMBAT_ATTRIBUTE_CRITIAL_DAMAGE] = "CriticalHurt",
        [COMBAT_ATTRIBUTE_ATTACK_SPEED] = "AttackSpeed",
        [COMBAT_ATTRIBUTE_MOVING_SPEED_WALK] = "MovingSpeed",
        [COMBAT_ATTRIBUTE_DODGE_RATE] = "Dodge",
        [COMBAT_ATTRIBUTE_HIT_RATE] = "Hit",
        [COMBAT_ATTRIBUTE_BLOCK_RATE] = "Block",
        [COMBAT_ATTRIBUTE_PENETRATE_RATE] = "Penetrate",
        [COMBAT_ATTRIBUTE_RESIST_CRITIAL_STRIKES_RATE] = "ResistCritical",
    };

    public PropertyTableData(TableDatas.RowHandle row)
    {
        TableID = row.IntID;
        var attributes = PlainColumns.ToDictionary(column => column.Key, column => (row.Float(column.Value), 0));
        attributes[COMBAT_ATTRIBUTE_ATTACK_POWER] = (row.Float("Attack_num"), row.Int("Attack_power"));
        attributes[COMBAT_ATTRIBUTE_HP_MAX] = (row.Float("HP_num"), row.Int("HP_power"));
        AttributeDatas = attributes;
        Dynamic_Attack_Change_coefficient = row.Float("Attack_change");
        Dynamic_HP_MAX_Change_coefficient = row.Float("HP_change");
    }

    public int TableID { get; }

    public IReadOnlyDictionary<int, (float Mantissa, int Power)> AttributeDatas { get; }

    public float Dynamic_Attack_Change_coefficient { get; }

    public float Dynamic_HP_MAX_Change_coefficient { get; }

    /// <summary>The base value of an attribute; none when the table has no column for it.</summary>
    public OperationData? this[int attributeID] =>
        AttributeDatas.TryGetValue(attributeID, out var pair) ? OperationData.Create(pair.Mantissa, pair.Power) : null;
}
