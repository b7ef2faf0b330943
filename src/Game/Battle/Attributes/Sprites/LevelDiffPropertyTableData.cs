/*
 * Turns a row's mantissa and power columns into one list of pairs per factor, where the position
 * is the stage. PropertyTableDatas builds these and picks the stage.
 */
namespace Game.Battle;

/// <summary>One row of "level_difficulty": the factors on monster attack, HP and gold, one per stage of a level.</summary>
public sealed class LevelDiffPropertyTableData(TableDatas.RowHandle row)
{
    public int id { get; } = row.IntID;

    public IReadOnlyList<(float Mantissa, int Power)> AttackList { get; } = Stages(row, "Attack_num", "Attack_power");

    public IReadOnlyList<(float Mantissa, int Power)> HpList { get; } = Stages(row, "HP_num", "HP_power");

    public IReadOnlyList<(float Mantissa, int Power)> DropList { get; } = Stages(row, "DropGold", "DropGold_power");

    private static (float, int)[] Stages(TableDatas.RowHandle row, string mantissaColumn, string powerColumn)
    {
        var mantissas = row.Floats(mantissaColumn);
        var powers = row.Ints(powerColumn);
        // Guarantees non-empty lists, which the clamping in PropertyTableDatas.Stage relies on.
        // Surplus powers are accepted and cut off by Zip: three mantissas with four powers make
        // three stages.
        if (mantissas.Length == 0 || powers.Length < mantissas.Length)
        {
            throw new InvalidDataException($"Table {row.Name}, row {row.ID}: {mantissaColumn} and {powerColumn} need a value per stage.");
        }

        return [.. mantissas.Zip(powers)];
    }
}
