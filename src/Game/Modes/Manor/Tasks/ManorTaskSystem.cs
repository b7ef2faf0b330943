using static Game.Meta.TaskModuleEnum;

namespace Game.Modes.Manor;

/// <summary>The manor's daily tasks, and its chains, of which one task each is open at a time. All start over with a period.</summary>
public static class ManorTaskSystem
{
    public static IEnumerable<TaskTableData> DailyTasks => Tables.Of(ManorDailyTask);

    /// <summary>The task that each chain is at, or its first.</summary>
    public static IEnumerable<ManorTaskTableData> CurrentTasks => ChainTasks.GroupBy(task => task.taskChain).OrderBy(chain => chain.Key)
        .Select(chain => chain.FirstOrDefault(task => task.taskID == Places.GetValueOrDefault(chain.Key)) ?? chain.First());

    public static bool Redpoint => Store.HasCompleted(ManorTask) || Store.HasCompleted(ManorDailyTask);

    private static IEnumerable<ManorTaskTableData> ChainTasks =>
        Tables.Of(ManorTask).Cast<ManorTaskTableData>().OrderBy(task => task.taskOrder);

    private static KwdDictionary<int, int> Places => ManorTaskProxy.GetInstance().Data.CurrentChainTaskIDDic;

    private static TaskSystemData Tables => TaskSystem.GetInstance().data;

    private static AllTaskProxy Store => AllTaskProxy.GetInstance();

    public static void ActiveTask()
    {
        foreach (var task in DailyTasks.Concat(CurrentTasks))
        {
            Store.ActivateTask(task.taskModuleEnum, task.taskID);
        }
    }

    public static void DeActiveTask()
    {
        Store.DeactivateTask(ManorDailyTask);
        Store.DeactivateTask(ManorTask);
        Places.Clear();
    }

    /// <summary>Pays a completed task once and moves its chain on; null for any other task.</summary>
    public static DropResult? Collect(TaskTableData task)
    {
        if (!Store.NotifyCollectAward(task.taskModuleEnum, task.taskID))
        {
            return null;
        }

        if (task is ManorDailyTaskTableData daily)
        {
            return DropSystem.GetInstance().DropItem(daily.Award, ManorPurse.Pass);
        }

        var reward = DropSystem.GetInstance().Drop(task.awardDropID, ManorPurse.Pass);
        ManorTaskRollNext((ManorTaskTableData)task);
        return reward;
    }

    private static void ManorTaskRollNext(ManorTaskTableData done)
    {
        if (ChainTasks.FirstOrDefault(task => task.taskChain == done.taskChain && task.taskOrder > done.taskOrder) is { } next)
        {
            Places[next.taskChain] = next.taskID;
            Store.DeactivateTask(ManorTask, done.taskID);
            Store.ActivateTask(ManorTask, next.taskID);
            TaskSystem.GetInstance().CheckSingleTask(next.taskID, ManorTask);
        }
    }
}
