/*
 * Holds a skill's trigger numbers and checks, when read from a table row, that the trigger type
 * has enough of them; a short list is logged, not thrown.
 */
namespace Game.Battle;

/// <summary>The numbers that a skill's trigger needs.</summary>
public sealed class TriggerData
{
    public TriggerData(params int[] values) => this.values = values;

    public TriggerData(TableDatas.RowHandle row)
        : this(row.Ints("TriggerData"))
    {
        var type = (TriggerType)row.Int("TriggerType");
        if (!IsCompleteFor(type))
        {
            Log.Error($"Skill {row.ID}: TriggerData is too short for {type}, so the trigger never holds");
        }
    }

    public int[] values { get; }

    /// <summary>
    /// Sets a minimum only: two numbers are complete for HP_LESS_THAN, one is not for
    /// PARTNER_TAG_COUNT.
    /// </summary>
    public bool IsCompleteFor(TriggerType type) => values.Length >= type switch
    {
        TriggerType.PARTNER_TAG_COUNT or TriggerType.PARTNER_TAG_ATTACK => 2,
        TriggerType.USE_TARGET_ITEM_SKILL or TriggerType.TIME_AFTER_RESET or TriggerType.HP_LESS_THAN => 1,
        _ => 0,
    };
}
