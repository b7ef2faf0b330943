/*
 * Checks the price, prop and equipment tables against each other and returns the problems it
 * gathers. FindProblems goes through the level prices first, then the props, then the equipment
 * rows. CheckProp gets the highest level of the prop's type from the level table and measures the
 * prop and its skill row against it.
 */
using static Game.Config.GameConstants;

namespace Game.Growth;

/// <summary>Finds props that would be missing, free, or lose their copies.</summary>
public sealed class PropTableCheck : ITableCheck
{
    public IEnumerable<string> FindProblems()
    {
        TableProblems problems = [];
        var levelRows = TableDatas.GetRows(PropTableDatas.TableName2).ToList();
        var levels = new PropGrowthLevelTableData(levelRows);
        foreach (var (type, column) in PropGrowthLevelTableData.PriceColumns)
        {
            // Rows above the type's highest level are skipped, so a ladder may end before the
            // table does.
            foreach (var row in levelRows.Where(row => row.IntID <= levels.MaxLevel(type)))
            {
                problems.Require(row.Int(column) > 0, row, column, "a price in the middle of the ladder must be above 0");
            }
        }

        foreach (var row in TableDatas.GetRows(PropTableDatas.TableName))
        {
            CheckProp(problems, row, levels.MaxLevel(row.Int("Type")));
        }

        foreach (var row in TableDatas.GetRows(EquipmentSystemData.TableName))
        {
            // CheckProp makes the opposite check, so props of type equipment and equipment rows
            // must pair up.
            problems.Require(TableDatas.HasId(PropTableDatas.TableName, row.ID), row, "ID", "is no prop");
            problems.Require(row.Int("Type") is EQUIPMENT_TYPE_WEAPON or EQUIPMENT_TYPE_SHIELD, row, "Type", "must be 1 or 2");
            problems.RequireMark(row, "AttributeParameters");
            problems.RequireMark(row, "AttributeParameters2");
        }

        return problems;
    }

    private static void CheckProp(TableProblems problems, TableDatas.RowHandle row, int maxLevel)
    {
        var target = row.Int("SyntheticTarget");
        problems.Require(maxLevel > 0, row, "Type", $"has no prices in {PropTableDatas.TableName2}");
        problems.Require(
            TableDatas.HasId(PropTableDatas.TableName3, row["Quality"]), row, "Quality", "is unknown, so the prop is left out");
        problems.Require(target < 0 || TableDatas.HasId(PropTableDatas.TableName, target), row, "SyntheticTarget", "must be -1 or a prop");
        // Without a target row this passes, as the check above reports a bad target. A prop of
        // quality 3 may turn into quality 3 or 4, not 2.
        problems.Require(
            !TableDatas.TryGetRow(PropTableDatas.TableName, target, out var better) || better.Int("Quality") >= row.Int("Quality"),
            row,
            "SyntheticTarget",
            "must not be of a lower quality, since spare copies turn into it");
        problems.RequireMark(row, "AttributeParameters");
        problems.RequireMark(row, "AttributeParameters1");
        problems.RequireMark(row, "AttributeParameters2");

        // Types with no second table get null and pass the check below.
        var twinTable = row.Int("Type") switch
        {
            PROP_TYPE_EQUIPMENT => EquipmentSystemData.TableName,
            PROP_TYPE_SKILL => "skill",
            PROP_TYPE_PARTNER => PartnerSystem.TableName,
            _ => null,
        };
        problems.Require(twinTable is null || TableDatas.HasId(twinTable, row.ID), row, "ID", $"needs a row in {twinTable}");
        // A skill prop without a skill row is already reported above. With prices up to level 100,
        // a MaxLevel of 120 is a problem.
        if (row.Int("Type") == PROP_TYPE_SKILL && TableDatas.TryGetRow("skill", row.ID, out var skill))
        {
            problems.Require(
                skill.Int("MaxLevel") <= maxLevel, skill, "MaxLevel", $"must be at most {maxLevel}, the last level that has a price");
        }
    }
}
