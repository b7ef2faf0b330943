namespace Game.Meta;

/// <summary>
/// Every task can be met, and without a video where all of them are wanted; every type of task is given, and the main chain asks for a
/// feature only after the level that unlocks it.
/// </summary>
public sealed class TaskTableCheck : ITableCheck
{
    // The chain stops at the first task that is not met, and the last box of the first week and of a weekly event takes every task.
    private static readonly TaskModuleEnum[] WantedWhole =
        [TaskModuleEnum.MainTask, TaskModuleEnum.SevenDaysTask, TaskModuleEnum.ActivityWeekTask];

    // Met by watching videos only, or at best with a few free turns that may be over.
    private static readonly TaskTypeEnum[] NeedingVideos =
    [
        TaskTypeEnum.TimesOfWatchADVideo, TaskTypeEnum.TimesOfCollectFlotageBoxAward, TaskTypeEnum.TheTimesOfWatchDiceAD,
        TaskTypeEnum.TimesOfGetBlessingBuff,
    ];

    public IEnumerable<string> FindProblems()
    {
        var tables = TableCache.Get<TaskSystemData>();
        List<TaskTableData> tasks = [.. Enum.GetValues<TaskModuleEnum>().SelectMany(tables.Of)];
        foreach (var task in tasks)
        {
            var name = $"{task.taskModuleEnum} {task.taskID}";
            if (TaskValues.CountType(task) == TaskCountTypeEnum.None)
            {
                yield return $"{name}: total_task does not count TaskType {task.taskType} in this module";
            }
            else if (TaskStrategies.NeedsTotal(task) && !TaskValues.HasTotal(task.taskType))
            {
                yield return $"{name}: no feature keeps a total for TaskType {task.taskType}";
            }
            else if (!IsMetByItself(task.taskType) && !TaskValues.HasTotal(task.taskType) && !TaskCountFunctions.CanCount(task.taskType))
            {
                yield return $"{name}: nothing that a player does counts for TaskType {task.taskType}";
            }

            if (task.taskType is TaskTypeEnum.ChallengeSpecifiedLevel or TaskTypeEnum.PassSpecifiedLevel
                && LevelCatalogue.Find(task.taskCondition_1) == null)
            {
                yield return $"{name}: there is no level {task.taskCondition_1}";
            }

            if (WantedWhole.Contains(task.taskModuleEnum) && NeedingVideos.Contains(task.taskType))
            {
                yield return $"{name}: {task.taskType} cannot be met without a video";
            }
        }

        foreach (var type in Enum.GetValues<TaskTypeEnum>().Except(tasks.Select(task => task.taskType)))
        {
            yield return $"no task has the type {type} ({(int)type})";
        }

        var passed = 0;
        foreach (var task in tables.Of(TaskModuleEnum.MainTask))
        {
            var isLevel = task.taskType == TaskTypeEnum.PassSpecifiedLevel;
            var system = isLevel ? TaskJumps.SystemOf(task) : AllTaskTableDatas.Find(task.taskType)?.System;
            if (TableDatas.TryGetRow(SystemCsv.TableName, system, out var rule) && rule.Int("OpenPara0") > passed)
            {
                yield return $"task {task.taskID}: system {system} opens only after level {rule.Int("OpenPara0")}";
            }

            if (isLevel && LevelCatalogue.Find(task.taskCondition_1)?.levelType == GameConstants.LEVEL_TYPE_MAIN)
            {
                passed = task.taskCondition_1;
            }
        }
    }

    private static bool IsMetByItself(TaskTypeEnum type) => type == TaskTypeEnum.CheckInPerDay;
}
