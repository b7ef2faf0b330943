/*
 * Walks the hero, partner and ladder tables and gathers broken rules in one TableProblems list,
 * which FindProblems returns at the end. Heroes are checked row by row, then against one another;
 * partners and the two ladders follow. The helpers share nothing but that list. The hero checks
 * also read the built catalogue, so RoleTableDatas must load before they can report.
 */
namespace Game.Roles;

/// <summary>Finds heroes, partners and ladders that would fail without any error.</summary>
public sealed class RoleTableCheck : ITableCheck
{
    private const int NormalAttacks = 3;

    // Where each hero has a row of their own: the bonuses of the stars, the constellation, the brewed pieces and the ways to more of them.
    private static readonly string[] FurtherTables =
        [RoleTableDatas.TableName_PromotionAttribute, "Collection", "alchemy_lead", "guide_window"];

    public IEnumerable<string> FindProblems()
    {
        TableProblems problems = [];
        foreach (var row in TableDatas.GetRows(RoleTableDatas.TableName))
        {
            CheckHero(problems, row);
        }

        CheckWhole(problems);
        foreach (var row in TableDatas.GetRows(PartnerSystem.TableName))
        {
            problems.Require(TableDatas.HasId(GameConstants.TABLE_SPRITE, row.ID), row, "ID", "needs a unit of the same id");
            problems.Require(GameConstants.SET_PARTNER_TAG.Contains(row.Int("Tag")), row, "Tag", "is no partner tag");
            problems.Require(row.Float("Initial_2") > 0, row, "Initial_2", "the attack speed must be above 0");
        }

        CheckLadder(problems, RoleTableDatas.TableName_Upgrade, RoleTableDatas.TableName_Promotion);
        CheckLadder(problems, RoleTableDatas.TableName_Upgrade_activityTheme, RoleTableDatas.TableName_Promotion_activityTheme);
        return problems;
    }

    private static void CheckHero(TableProblems problems, TableDatas.RowHandle row)
    {
        var hasUnit = TableDatas.TryGetRow(GameConstants.TABLE_SPRITE, row.ID, out var unit);
        problems.Require(hasUnit, row, "ID", "needs a unit of the same id");
        // Intersect drops duplicates, so attacks 11, 11 and 12 count as two at most and are
        // reported. A hero without a unit is given the full count, which keeps the missing unit
        // from being reported twice.
        var known = hasUnit ? row.Ints("ATKchanges").Intersect(unit.Ints("SkillManifest")).Count() : NormalAttacks;
        problems.Require(known >= NormalAttacks, row, "ATKchanges", "needs three skills of the unit's SkillManifest");
        // Picks up the numbered mark columns, such as HideParameters1, by name; PromotionAttribute
        // holds a mark too but does not match, so it is appended.
        var markColumns = TableDatas.GetFields(row.Name)!.Where(column => column.Contains("Parameters"));
        foreach (var column in markColumns.Append("PromotionAttribute"))
        {
            problems.RequireMark(row, column);
        }

        // Skills with an id of 0 or less are already left out here, so an empty slot is no
        // problem. Hidden ids are checked as well, and a missing death skill is also reported
        // under PassiveSkills.
        var hero = RoleTableDatas.GetInstance().roleTableDatas[row.IntID];
        foreach (var skillID in hero.skillTableDatas.SelectMany(skill => skill.SkillIDs))
        {
            problems.Require(TableDatas.HasId("skill", skillID), row, "PassiveSkills", $"there is no skill {skillID}");
        }
    }

    // A hero's row is put together from the files of many features, and whatever one of them lacks stays blank on the screens.
    private static void CheckWhole(TableProblems problems)
    {
        var heroes = TableDatas.GetRows(RoleTableDatas.TableName).ToList();
        // A column counts as required once more than half of the heroes fill it: with 9 heroes
        // that takes 5, with 10 it takes 6. Columns that fewer heroes use may stay blank.
        var columns = TableDatas.GetFields(RoleTableDatas.TableName)!
            .Where(column => heroes.Count(hero => hero.Text(column) != "") > heroes.Count / 2)
            .ToList();
        foreach (var hero in heroes)
        {
            var gaps = string.Join(", ", columns.Where(column => hero.Text(column) == ""));
            problems.Require(gaps == "", hero, gaps, "must be filled, as for the other heroes");
            foreach (var table in FurtherTables)
            {
                problems.Require(TableDatas.HasId(table, hero.ID), hero, "ID", $"needs a row of the same id in {table}");
            }
        }
    }

    private static void CheckLadder(TableProblems problems, string levelTable, string promotionTable)
    {
        var levels = TableDatas.GetRows(levelTable).ToList();
        foreach (var row in levels)
        {
            // Both comparisons are made before the ==. With three levels, the first two need Exp
            // above 0 and the third must not have it. RoleLadder stops at the first level without
            // Exp, so an earlier 0 would hold heroes there.
            problems.Require(row.Int("Exp") > 0 == row.Index < levels.Count - 1, row, "Exp", "must be 0 on the last level, and only there");
        }

        foreach (var row in TableDatas.GetRows(promotionTable))
        {
            problems.Require(row.IntID == row.Index, row, "ID", "stars must run from 0 without a gap");
            // The climb stops only where a level equals the cap, so a cap that matches no level
            // would not hold anyone back.
            problems.Require(TableDatas.HasId(levelTable, row["LevelCap"]), row, "LevelCap", $"is no level of {levelTable}");
        }
    }
}
