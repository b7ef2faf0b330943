namespace Game.Meta;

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

    /// <summary>The id of the feature that a task leads to; empty for what is done on the main screen.</summary>
    public static string SystemOf(TaskTableData task)
    {
        if (task is PassTaskTableData errand && FeatureJumps.Exists($"{errand.systemId}"))
        {
            return $"{errand.systemId}";
        }

        if (task.taskType != TaskTypeEnum.PassSpecifiedLevel)
        {
            return AllTaskTableDatas.Find(task.taskType)?.Jump ?? "";
        }

        return LevelCatalogue.Find(task.taskCondition_1) is { levelType: not GameConstants.LEVEL_TYPE_MAIN } level
            && TableDatas.TryGetRow("level_type", level.levelType, out var type) && type.Int("Unlock") > 0 ? type.Text("Unlock") : "";
    }
}
