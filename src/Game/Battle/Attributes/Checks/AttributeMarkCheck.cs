/*
 * Searches every filled table for cells that look like attribute marks and reports those whose
 * bonus would have no effect. FindProblems walks all rows and columns and hands each cell to
 * CheckCell, which lets MarksOf decide by the cell's form, not by the column's name, whether it is
 * a mark. The units of the sprite table, grouped by type, help to tell which attributes start
 * above 0.
 */
using System.Text.RegularExpressions;
using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>Finds bonuses that no unit would ever feel, in whatever table they stand.</summary>
public sealed partial class AttributeMarkCheck : ITableCheck
{
    private static readonly HashSet<int> PartnersOwn = [COMBAT_ATTRIBUTE_PARTNER_DAMAGE, COMBAT_ATTRIBUTE_PARTNER_BASIC_ATTACK_DAMAGE];

    public IEnumerable<string> FindProblems()
    {
        TableProblems problems = [];
        var fighters = TableDatas.GetRows(TABLE_SPRITE).ToLookup(row => row.Int("Type"), row => new PropertyTableData(row));
        foreach (var table in TableDatas.All.Where(table => table.IDList.Count > 0))
        {
            foreach (var row in TableDatas.GetRows(table.Name))
            {
                foreach (var column in table.Fields)
                {
                    CheckCell(problems, row, column, fighters);
                }
            }
        }

        return problems;
    }

    /// <summary>
    /// A cell such as 20|21|22&amp;118&amp;102 names three role types, one attribute and one slot.
    /// The search for the ampersand spares plain cells the pattern, and a slot that the enumeration
    /// lacks yields no marks.
    /// </summary>
    private static IReadOnlyList<AttributeParametersMark> MarksOf(string? cell) =>
        cell != null && cell.Contains('&') && MarkPattern().Match(cell) is { Success: true } match
            && Enum.IsDefined((AttributeFormulaParameters.Type)int.Parse(match.Groups["slot"].ValueSpan))
            ? AttributeParametersMark.ReadString_A(cell)
            : [];

    private static void CheckCell(
        TableProblems problems, TableDatas.RowHandle row, string column, ILookup<int, PropertyTableData> fighters)
    {
        var marks = MarksOf(row[column]);
        // One unknown role type drops the whole cell, since it then only resembles a mark.
        if (marks.Count == 0 || marks.Any(mark => !IsRoleType(mark.affectedRoleType)))
        {
            return;
        }

        // The pattern allows one attribute and one slot per cell, so the first mark speaks for
        // all.
        var attribute = marks[0].affectedAttributeID;
        problems.Require(
            marks.All(mark => mark.affectedRoleType != SPRITE_TYPE_CAMP_ENEMY), row, column,
            "role type 100 misses every defender who is born later; write 20|21|22");
        problems.Require(
            !PartnersOwn.Contains(attribute) || marks.All(IsForPartners), row, column, "only partners use this attribute; give it to 2");
        // Only a cell wholly for defenders is reported; one that also serves other units passes.
        problems.Require(
            attribute != COMBAT_ATTRIBUTE_ATTACK_SPEED || !marks.All(IsForDefenders), row, column,
            "defenders strike as often as their cool-downs let them; change 118");
        // A factor on 0 stays 0. One role type that starts above 0 is enough for the cell to pass.
        problems.Require(
            !AttributeCalculationFormula.IsModifier(marks[0].parameterType) || marks.Any(StartsAboveZero), row, column,
            "the attribute starts at 0, so a factor does nothing; add to it in slot 102");

        // A row in the base configuration decides alone. Otherwise partners may have the attribute
        // from their levels or as units, and other types need a unit with a value above 0.
        bool StartsAboveZero(AttributeParametersMark mark) => TableDatas.HasId(BaseConfig.TableName, attribute)
            ? BaseConfig.Float(attribute) > 0
            : IsForPartners(mark)
                ? GrowsWithPartners(attribute) || HasUnitWith(SPRITE_TYPE_BIOLOGY_PARTNER)
                : HasUnitWith(mark.affectedRoleType);

        bool HasUnitWith(int type) => fighters[type].Any(unit => unit[attribute] is { GreaterThanZero: true });
    }

    /// <summary>Partners have no attack as units; it comes with their levels.</summary>
    private static bool GrowsWithPartners(int attribute) => TableDatas.GetRows(PartnerSystem.TableName)
        .Any(row => AttributeParametersMark.First(row["AttributeParameters_1"]).affectedAttributeID == attribute);

    private static bool IsRoleType(int type) =>
        type == PropertiesProducer.PlayerRoleType || SET_SPRITE_TYPE.Contains(type) || SET_PARTNER_TAG.Contains(type);

    private static bool IsForDefenders(AttributeParametersMark mark) => SET_CAMP_ENEMY_GROUP.Contains(mark.affectedRoleType);

    private static bool IsForPartners(AttributeParametersMark mark) =>
        mark.affectedRoleType == SPRITE_TYPE_BIOLOGY_PARTNER || SET_PARTNER_TAG.Contains(mark.affectedRoleType);

    [GeneratedRegex(@"^\d+(\|\d+)*&\d{3}&(?<slot>\d{2,3})$")]
    private static partial Regex MarkPattern();
}
