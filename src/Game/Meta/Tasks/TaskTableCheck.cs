namespace Game.Meta;

/// <summary>Every task has a known type, and the main chain asks for a feature only after the level that unlocks it.</summary>
public sealed class TaskTableCheck : ITableCheck
{
    public IEnumerable<string> FindProblems()
    {
        var tables = TableCache.Get<TaskSystemData>();
        foreach (var task in Enum.GetValues<TaskModuleEnum>().SelectMany(tables.Of))
        {
            if (TaskValues.CountType(task) == TaskCountTypeEnum.None)
            {
                yield return $"{task.taskModuleEnum} {task.taskID}: total_task does not count TaskType {task.taskType} in this module";
            }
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
}
