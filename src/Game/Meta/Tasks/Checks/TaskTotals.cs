/*
 * Reads each figure live from the proxy or system that owns it and stores nothing. TaskValues
 * collects these methods by their TaskTotal marks and calls them from Total, so the mark, not the
 * name, ties a method to a task type. Each must therefore keep the same signature, even where it
 * ignores the task.
 */
using static Game.Meta.TaskTypeEnum;

namespace Game.Meta;

/// <summary>
/// The values that tasks read from the core of the game. A feature can mark its own with <see cref="TaskTotalAttribute"/>.
/// </summary>
internal static class TaskTotals
{
    private static SystemsManager Systems => SystemsManager.GetInstance();

    /// <summary>
    /// Activity theme tasks read the levels grown inside the theme, and all others the regular
    /// ones, so progress in one does not count for the other.
    /// </summary>
    [TaskTotal(IntensifyAttribute)]
    internal static int AttributeLevel(TaskTableData task) => task.taskModuleEnum == TaskModuleEnum.ActivityThemeTask
        ? Battlefield.Theme.Systems.AttributeGrowthSystem.ProxyLogic.GetLevel(task.taskCondition_1)
        : AttributeGrowthProxy.GetInstance().Logic.GetLevel(task.taskCondition_1);

    [TaskTotal(ChallengeSpecifiedLevel)]
    internal static int LevelVisits(TaskTableData task) => LevelReminder.GetInstance().HadReminded(task.taskCondition_1) ? 1 : 0;

    /// <summary>
    /// This is a count, not a flag: after 3 passes the strategy's target of 1 is met, and the shown
    /// value is capped at 1.
    /// </summary>
    [TaskTotal(PassSpecifiedLevel)]
    internal static int LevelPasses(TaskTableData task) => LevelReminder.GetInstance().PassCount(task.taskCondition_1);

    /// <summary>
    /// The current main task must lie beyond the named one: for task 20, a MainTaskID of 20 gives 0
    /// and 21 gives 1. This relies on ids that rise along the chain.
    /// </summary>
    [TaskTotal(CompleteSpecifiedMainTask)]
    internal static int MainTaskPassed(TaskTableData task) => TaskProxy.GetInstance().Data.MainTaskID > task.taskCondition_1 ? 1 : 0;

    /// <summary>
    /// The last arm serves TimesOfSummonToy; a further type marked here without its own arm would
    /// read the toy count.
    /// </summary>
    [TaskTotal(TotleTimesOfSummonEquip)]
    [TaskTotal(TotleTimesOfSummonSkill)]
    [TaskTotal(TotleTimesOfSummonPartner)]
    [TaskTotal(TimesOfSummonToy)]
    internal static int Summons(TaskTableData task) => SummonProxy.GetInstance().GetSummonTotleTimes(task.taskType switch
    {
        TotleTimesOfSummonEquip => GameConstants.PROP_TYPE_EQUIPMENT,
        TotleTimesOfSummonSkill => GameConstants.PROP_TYPE_SKILL,
        TotleTimesOfSummonPartner => GameConstants.PROP_TYPE_PARTNER,
        _ => GameConstants.SPECIAL_PROP_TYPE_TOY,
    });

    [TaskTotal(TimesOfCompleteResearch)]
    internal static int Researches(TaskTableData _) => ResearchProxy.GetInstance().GetResearchingDoneCount();

    /// <summary>
    /// For this type taskCondition_1 is the level to reach, by whichever role is highest.
    /// </summary>
    [TaskTotal(IntensifyColossus)]
    internal static int HighestRoleLevel(TaskTableData _) => Systems.roleSystem.GetMaxLevelOfAllRole();

    /// <summary>
    /// Here taskCondition_1 names the role, and the level to reach is in taskCondition_2.
    /// </summary>
    [TaskTotal(IntensifySpecifiedColossus)]
    internal static int RoleLevel(TaskTableData task) => Systems.roleSystem.GetRole_Level_Exp(task.taskCondition_1).Level;

    [TaskTotal(TotalTimesOfGetAnyRelic)]
    internal static int Remains(TaskTableData _) => Systems.Remain.GetUnlockedRemainsCount();

    /// <summary>
    /// The ring, floating box and sacrifice types are not named in TaskStrategies.Create, so their
    /// totals count only where the module asks for historical data.
    /// </summary>
    [TaskTotal(TimesOfIntensifyRing)]
    internal static int RingUpgrades(TaskTableData _) => RingProxy.GetInstance().AllIntensifyTimes;

    [TaskTotal(TimesOfDecomposeRing)]
    internal static int RingsSalvaged(TaskTableData _) => RingProxy.GetInstance().AllDecomposeTimes;

    [TaskTotal(TimesOfCollectFlotageBoxAward)]
    internal static int FloatingBoxes(TaskTableData _) => FloatageSystem.GetInstance().GetHistoryCount();

    [TaskTotal(TimesOfSummonSocketDiamond)]
    internal static int Sacrifices(TaskTableData _) => SacrificeProxy.GetInstance().GetSummonCount();
}
