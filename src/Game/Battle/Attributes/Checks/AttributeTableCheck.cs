/*
 * Checks the numbers that must stay above 0 and the price ladders of attribute growth.
 * FindProblems runs its groups of checks in turn on one shared list, so a fault in one table does
 * not hide those in the next.
 */
using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>Finds starting values and growth ladders that would break the game without any error.</summary>
public sealed class AttributeTableCheck : ITableCheck
{
    // Each of these multiplies or divides something: at 0, partners, cool-downs, gold or experience vanish.
    private static readonly int[] Factors =
    [
        COMBAT_ATTRIBUTE_PARTNER_ATTACK_SPEED_INCREASED, COMBAT_ATTRIBUTE_SKILL_COOLDOWN, NON_COMBAT_ATTRIBUTE_GOLD_COIN_GAIN_HANGING_UP,
        NON_COMBAT_ATTRIBUTE_GOLD_COIN_GAIN_ACTIVITY, NON_COMBAT_ATTRIBUTE_GOLD_COIN_GAIN_KILL_MONSTER, NON_COMBAT_ATTRIBUTE_EXP_GAIN,
        NON_COMBAT_ATTRIBUTE_MINE_RESEARCH_SPEED,
    ];

    /// <summary>
    /// FightingCapacity multiplies hit and penetration by 351 and 352, so a 0 there would leave
    /// only the maximum HP of its result.
    /// </summary>
    private static readonly int[] Divisors = [28, 351, 352];

    public IEnumerable<string> FindProblems()
    {
        TableProblems problems = [];
        foreach (var id in Factors.Concat(Divisors).Where(id => !(BaseConfig.Float(id) > 0)))
        {
            problems.Add($"{BaseConfig.TableName}, row {id}, column Parameter1: must be above 0");
        }

        CheckFighters(problems);
        CheckUnlimitedGrowth(problems);
        CheckLadders(problems, AttributeGrowthTableDatas.TABLE_NAME);
        CheckLadders(problems, AttributeGrowthTableDatas.TABLE_NAME_ACTIVITY_THEME);
        return problems;
    }

    private static void CheckFighters(TableProblems problems)
    {
        foreach (var row in TableDatas.GetRows(TABLE_SPRITE))
        {
            var type = row.Int("Type");
            // Roles and partners are checked in any case, another unit only when its Attack_num is
            // above 0; a unit without attacks may therefore keep a Hit of 0.
            if (type is SPRITE_TYPE_BIOLOGY_ROLE or SPRITE_TYPE_BIOLOGY_PARTNER || row.Float("Attack_num") > 0)
            {
                problems.Require(row.Float("Hit") > 0, row, "Hit", "at 0 every blow misses");
                problems.Require(row.Float("Penetrate") > 0, row, "Penetrate", "at 0 every blow is blocked");
            }

            problems.Require(type != SPRITE_TYPE_BIOLOGY_ROLE || row.Float("AttackSpeed") > 0, row, "AttackSpeed", "must be above 0");
        }
    }

    private static void CheckUnlimitedGrowth(TableProblems problems)
    {
        foreach (var id in AttributeGrowthTableDatas.UnlimitedAttribute.Values)
        {
            var growth = UnlimitedGrowth.Read(id);
            var row = TableDatas.GetRow(BaseConfig.TableName, id);
            problems.Require(growth.BasePrice.GreaterThanZero, row, "Parameter2", "the price must be above 0");
            problems.Require(growth.Ratio > 1, row, "Parameter4", "the price ratio must be above 1");
        }
    }

    private static void CheckLadders(TableProblems problems, string tableName)
    {
        // Rows with the same mark text form one ladder, wherever they stand in the table.
        foreach (var ladder in TableDatas.GetRows(tableName).GroupBy(row => row.Text("AttributeParameters")))
        {
            var rows = ladder.OrderBy(row => row.Int("level")).ToList();
            // The whole ladder shares this text, so checking its first row covers the rest.
            problems.RequireMark(rows[0], "AttributeParameters");
            foreach (var (index, row) in rows.Index())
            {
                // Each level is compared with its place in the sorted ladder: 1, 2, 4, 5 reports
                // both 4 and 5, and 1, 2, 2 reports the second 2.
                problems.Require(row.Int("level") == index + 1, row, "level", "levels must run from 1 without a gap");
                // Only the last row may stand at 0; every earlier one needs a price.
                problems.Require(row.Float("SpendDate01") > 0 || index == rows.Count - 1, row, "SpendDate01", "the level would be free");
            }
        }
    }
}
