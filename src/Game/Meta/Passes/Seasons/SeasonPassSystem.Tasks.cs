namespace Game.Meta;

/// <summary>The tasks of the season that runs.</summary>
public abstract partial class SeasonPassSystem<TSelf, TModel, TInfo, TData>
{
    private const TaskModuleEnum Module = TaskModuleEnum.BattlePassTask;
    private const int DailyTasks = 3;
    private const int WeeklyTasks = 2;

    private static AllTaskProxy Tasks => AllTaskProxy.GetInstance();

    /// <summary>Takes back the tasks of every season that is over.</summary>
    private void ReleaseTasks(long now)
    {
        foreach (var data in Data.PassDatas.Values().Where(data => !IsOn(data, now)))
        {
            data.taskIds.ForEach(id => Tasks.DeactivateTask(Module, id));
            data.taskIds.Clear();

            // A clock put right may bring the season back.
            (data.dayTaskTimestamp, data.weekTaskTimestamp) = (0, 0);
        }
    }

    /// <summary>Draws new daily and weekly tasks when theirs are due.</summary>
    private void HandleTask(SeasonData data)
    {
        if (TimeProxy.GetInstance().IsDue(data.dayTaskTimestamp, TimeHelper.SecondsPerDay))
        {
            data.dayTaskTimestamp = TimeHelper.GetTimeStamp_Zero() + TimeHelper.SecondsPerDay;
            Redraw(data, isWeekly: false, DailyTasks);
        }

        if (TimeProxy.GetInstance().IsDue(data.weekTaskTimestamp, TimeHelper.SecondsPerWeek))
        {
            data.weekTaskTimestamp = TimeHelper.GetTimeStamp_Zero() + TimeHelper.SecondsPerWeek;
            Redraw(data, isWeekly: true, WeeklyTasks);
        }
    }

    private void Redraw(SeasonData data, bool isWeekly, int count)
    {
        var over = data.taskIds.Where(id => PassBundle.TaskOf(id) is not { } task || PassBundle.IsWeekly(task) == isWeekly).ToList();
        over.ForEach(id => Tasks.DeactivateTask(Module, id));
        data.taskIds.RemoveAll(over.Contains);

        // The passes share one task module, so a task that another pass offers is left to it.
        var pool = TaskSystem.GetInstance().data.Of(Module).Cast<PassTaskTableData>()
            .Where(task => PassBundle.IsWeekly(task) == isWeekly && !Tasks.CheckTaskHasBeenActivated(Module, task.taskID))
            .Where(task => task.systemId < 0 || SystemManagement.IsSystemOpen($"{task.systemId}"))
            .ToList();
        for (var drawn = 0; drawn < count && pool.Count > 0; drawn++)
        {
            var task = Rng.Pick(pool);
            pool.RemoveAll(other => other == task || other.taskID == task.exclusive);
            data.taskIds.Add(task.taskID);
            Tasks.ActivateTask(Module, task.taskID);
        }

        Data.SetDirty();
    }
}
