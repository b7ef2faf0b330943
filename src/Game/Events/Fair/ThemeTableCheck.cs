/*
 * Checks the theme tables against each other and yields one line of text for each problem, naming
 * the table and the row. It goes through the summon prizes, then the pass rewards, then the
 * opening schedule, where each row must satisfy five rules. The work is lazy: a table is read only
 * as the caller enumerates that far.
 */
namespace Game.Events.Fair;

/// <summary>Every theme can be played through, and none begins while the one before still uses the shared currencies.</summary>
public sealed class ThemeTableCheck : ITableCheck
{
    public IEnumerable<string> FindProblems()
    {
        var levels = LevelTableDataCenter.GetInstance().activityThemeLevelHelper;
        foreach (var prize in Rows<ActivityThemeSummonTableData>.All.Where(row => row.Look.IsBlank))
        {
            yield return $"activity_theme_gacha, row {prize.id}: there is no {prize.awardType} {prize.awardID}";
        }

        // A reward without goods passes unchecked; only goods that DropTableCheck cannot find are
        // reported.
        foreach (var prize in Rows<ATPassRewardItem>.All.Where(row => row.Prize.Goods is { } goods && !DropTableCheck.Exists(goods)))
        {
            yield return $"activity_theme_battlepassaward, row {prize.Id}: there is no prize {prize.TaskAward}";
        }

        foreach (var problem in HeroPromiseCheck.FindLasting(
            "activity_theme_battlepassaward", Rows<ATPassRewardItem>.All, row => row.Id, row => row.Prize.Goods))
        {
            yield return problem;
        }

        // The index counts from 0 but theme numbers here start at 1, so row 0 compares the start
        // of CD in theme 1 with the start of PRE in theme 2. The last row asks for a theme number
        // one above the row count.
        foreach (var (index, row) in Rows<ActivityThemeTableData_Open>.All.Index())
        {
            (bool IsSound, string Problem)[] rules =
            [
                (new ScheduledTheme(index + 2).StartOf(ActivityState.PRE) >= new ScheduledTheme(index + 1).StartOf(ActivityState.CD),
                    "the next theme's preview begins while this one is in play"),
                (levels.GetLevelIDsByThemeID(row.type).Count > 0, "its type has no levels"),
                (ActivityThemeTaskSystem.GetMinTaskID(row.type) > 0, "its type has no tasks"),
                (ActivityThemeSummonSystem.GetAwardIDList(row.type, stageID: 1).Count > 0, "its type has nothing to learn"),
                (Rows<LimitedRolesPackageTableData>.Find(row.specialRolePackageID)?.roleID == row.specialRoleID,
                    "the package does not sell its special hero"),
            ];
            // All five rules have been evaluated by now, so one row can report several problems.
            foreach (var (_, problem) in rules.Where(rule => !rule.IsSound))
            {
                yield return $"activity_theme_open, row {row.id}: {problem}";
            }
        }
    }
}
