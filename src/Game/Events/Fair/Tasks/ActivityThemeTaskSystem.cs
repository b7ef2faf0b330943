namespace Game.Events.Fair;

/// <summary>The run's chain of tasks, one at a time in the order of their ids.</summary>
public static class ActivityThemeTaskSystem
{
    private const TaskModuleEnum Module = TaskModuleEnum.ActivityThemeTask;

    private static RTSActivityThemeItemData Run => ActivityThemeProxy.Run;

    private static AllTaskProxy Store => AllTaskProxy.GetInstance();

    public static List<int> ChainOf(int themeType) =>
    [
        .. from task in TaskSystem.GetInstance().data.Of(Module).OfType<ActivityThemeTaskTableData>()
           where task.themeType == themeType
           select task.taskID,
    ];

    /// <summary>Starts the current task, or the one after it if a finished chain has grown.</summary>
    public static void ActiveTask()
    {
        Store.ActivateTask(Module, Run.CurrentTaskID);
        if (Store.GetTaskStatus(Module, Run.CurrentTaskID) == TaskStatusEnum.Collected)
        {
            RollNextTask();
        }
    }

    public static bool CollectActivityThemeTaskAward(Vector2 flyFrom)
    {
        if (!TaskSystem.GetInstance().Collect(Run.CurrentTaskID, flyFrom, Module))
        {
            return false;
        }

        RollNextTask();
        MSG_TASK_ACTIVITY_THEME_NOTIFY_REFRESH.Post();
        return true;
    }

    private static void RollNextTask()
    {
        if (ChainOf(Run.ThemType).Find(id => id > Run.CurrentTaskID) is not (> 0 and var next))
        {
            return;
        }

        Store.DeactivateTask(Module, Run.CurrentTaskID);
        Run.CurrentTaskID = next;
        Store.ActivateTask(Module, next);
        TaskSystem.GetInstance().CheckSingleTask(next, Module);
    }

    [TaskTotal(TaskTypeEnum.TheTimesOfLearnInActivityTheme)]
    private static int TimesLearned(TaskTableData task) => Run.SummonData.TotalTimes;
}
