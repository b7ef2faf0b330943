namespace Game.Events.Fair;

/// <summary>The run's chain of tasks, one at a time in the order of their ids.</summary>
public static class ActivityThemeTaskSystem
{
    private const TaskModuleEnum Module = TaskModuleEnum.ActivityThemeTask;

    private static RTSActivityThemeItemData Run => ActivityThemeProxy.CurrentStorageHelper;

    private static AllTaskProxy Store => AllTaskProxy.GetInstance();

    public static int CurrentTaskID => Run.CurrentTaskID;

    public static TaskStatusEnum CurrentTaskStatus => Store.GetTaskStatus(Module, CurrentTaskID);

    /// <summary>The first task of a type's chain; -1 when it has none.</summary>
    public static int GetMinTaskID(int themeType) => ChainOf(themeType).DefaultIfEmpty(-1).Min();

    public static void ActiveTask() => Store.ActivateTask(Module, CurrentTaskID);

    /// <summary>Goes on to a task that has been added behind a finished chain.</summary>
    public static void CheckIsNeedRool2Next()
    {
        if (CurrentTaskStatus == TaskStatusEnum.Collected && RollNextTask())
        {
            MSG_TASK_ACTIVITY_THEME_NOTIFY_REFRESH.Post(CurrentTaskID, CurrentTaskStatus);
        }
    }

    public static bool CollectActivityThemeTaskAward(Vector2 flyFrom)
    {
        if (!TaskSystem.GetInstance().Collect(CurrentTaskID, flyFrom, Module))
        {
            return false;
        }

        RollNextTask();
        MSG_TASK_ACTIVITY_THEME_NOTIFY_REFRESH.Post(CurrentTaskID, CurrentTaskStatus);
        return true;
    }

    private static IEnumerable<int> ChainOf(int themeType) =>
        from task in TaskSystem.GetInstance().data.Of(Module).OfType<ActivityThemeTaskTableData>()
        where task.themeType == themeType
        select task.taskID;

    /// <summary>The task behind this one in the chain; -1 behind the last.</summary>
    private static int GetNextTaskID(int themeType, int taskID) =>
        ChainOf(themeType).Where(id => id > taskID).DefaultIfEmpty(-1).Min();

    private static bool RollNextTask()
    {
        var next = GetNextTaskID(Run.ThemType, CurrentTaskID);
        if (next < 0)
        {
            return false;
        }

        Store.DeactivateTask(Module, CurrentTaskID);
        Run.CurrentTaskID = next;
        ActiveTask();
        TaskSystem.GetInstance().CheckSingleTask(next, Module);
        return true;
    }

    [TaskTotal(TaskTypeEnum.TheTimesOfLearnInActivityTheme)]
    private static int TimesLearned(TaskTableData task) => Run.SummonData.TotalTimes;
}
