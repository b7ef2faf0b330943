/// <summary>The way from a task to the place where it can be advanced.</summary>
public static class TaskJumps
{
    public static bool Exists(TaskTableData task) => FeatureJumps.Exists(SystemOf(task));

    public static void Jump(TaskTableData task)
    {
        if (Exists(task))
        {
            UIManagerExtension.InterfaceJumpFunction(SystemOf(task), AllTaskTableDatas.Find(task.taskType)?.JumpArgument);
        }
    }

    private static string SystemOf(TaskTableData task)
    {
        if (task.taskType != TaskTypeEnum.PassSpecifiedLevel)
        {
            return AllTaskTableDatas.Find(task.taskType)?.Jump ?? "";
        }

        return LevelTableDataCenter.GetInstance().GetLevelTableData(task.taskCondition_1) is { } level
            && TableDatas.TryGetRow("level_type", level.levelType, out var type) && type.Int("Unlock") > 0 ? type.Text("Unlock") : "";
    }
}
