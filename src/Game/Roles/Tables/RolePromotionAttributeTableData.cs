namespace Game.Roles;

/// <summary>The bonuses that a hero's stars give while that hero leads: a row of "lead_promotionattribute".</summary>
public sealed class RolePromotionAttributeTableData
{
    private const int Stars = 10;
    private const int Entries = 6;

    private readonly (AttributeParametersMark Mark, float[] ValueByStar)[] _entries = [];

    /// <summary>An invalid row gives no bonuses.</summary>
    public RolePromotionAttributeTableData(TableDatas.RowHandle row)
    {
        if (!row.Vaild)
        {
            return;
        }

        _entries =
        [
            .. from entry in Enumerable.Range(1, Entries)
               let mark = AttributeParametersMark.First(row[$"entry{entry}"])
               where mark.affectedRoleType >= 1
               select (mark, Enumerable.Range(1, Stars).Select(star => row.Float($"entry{entry}star{star}")).ToArray()),
        ];
    }

    /// <summary>Nothing for a star outside 1 to 10.</summary>
    public IEnumerable<(AttributeParametersMark Mark, float Value)> BonusesAt(int star) =>
        star is >= 1 and <= Stars ? _entries.Select(entry => (entry.Mark, entry.ValueByStar[star - 1])) : [];

    /// <summary>Each bonus before and after reaching a star; beyond the last star there is no "after".</summary>
    public List<(int AttributeID, float Before, float After)> Compare(int star)
    {
        star = Math.Clamp(star, 1, Stars + 1);
        return
        [
            .. _entries.Select(entry => (
                entry.Mark.affectedAttributeID,
                entry.ValueByStar.ElementAtOrDefault(star - 2),
                entry.ValueByStar.ElementAtOrDefault(star - 1))),
        ];
    }
}
