using static Game.Meta.TaskModuleEnum;

namespace Game.Modes.Manor;

/// <summary>The manor's daily tasks, and its chains, of which one task each is open at a time. All start over with a period.</summary>
public static class ManorTaskSystem
{
    private const int None = -1;

    public static IEnumerable<ManorDailyTaskTableData> DailyTasks => Tables.Of(ManorDailyTask).Cast<ManorDailyTaskTableData>();

    /// <summary>The chains, each in the order of its tasks.</summary>
    public static IEnumerable<IGrouping<int, ManorTaskTableData>> Chains => Tables.Of(ManorTask).Cast<ManorTaskTableData>()
        .OrderBy(task => task.taskOrder).GroupBy(task => task.taskChain).OrderBy(chain => chain.Key);

    public static bool Redpoint => Store.HasCompleted(ManorTask) || Store.HasCompleted(ManorDailyTask);

    private static TaskSystemData Tables => TaskSystem.GetInstance().data;

    private static AllTaskProxy Store => AllTaskProxy.GetInstance();

    private static ManorTaskProxy Places => ManorTaskProxy.GetInstance();

    /// <summary>Makes sure that every chain is at a task, and opens the daily ones.</summary>
    public static void ActiveTask()
    {
        foreach (var chain in Chains)
        {
            GetCurrentTaskIDInSpecialChain(chain.Key);
        }

        foreach (var task in DailyTasks)
        {
            Store.ActivateTask(ManorDailyTask, task.taskID);
        }
    }

    /// <summary>The task that the chain is at; it starts at its first. -1 for an unknown chain.</summary>
    public static int GetCurrentTaskIDInSpecialChain(int chainID)
    {
        var current = Places.GetChainCurrentTaskID(chainID);
        if (TasksOf(chainID).Any(task => task.taskID == current))
        {
            return current;
        }

        return TasksOf(chainID).FirstOrDefault() is { } first ? MoveTo(first) : None;
    }

    /// <summary>Opens the chain's next task in place of the current one; -1 at the last, which stays.</summary>
    public static int ManorTaskRollNext(int chainID)
    {
        var current = GetCurrentTaskIDInSpecialChain(chainID);
        if (TasksOf(chainID).SkipWhile(task => task.taskID != current).ElementAtOrDefault(1) is not { } next)
        {
            return None;
        }

        Store.DeactivateTask(ManorTask, current);
        return MoveTo(next);
    }

    /// <summary>Pays a completed task of a chain once and moves the chain on; null for any other task.</summary>
    public static DropResult? CollectProgressAward(int taskID)
    {
        if (Tables.Find(ManorTask, taskID) is not ManorTaskTableData task || !Store.NotifyCollectAward(ManorTask, taskID))
        {
            return null;
        }

        var reward = DropSystem.GetInstance().Drop(task.awardDropID, ManorPurse.Pass);
        ManorTaskRollNext(task.taskChain);
        return reward;
    }

    /// <summary>Pays a completed daily task once; its reward flies from the point.</summary>
    public static void CollectManorDailyTaskAward(int taskID, Vector2 from)
    {
        if (Tables.Find(ManorDailyTask, taskID) is ManorDailyTaskTableData task && Store.NotifyCollectAward(ManorDailyTask, taskID))
        {
            DropPerformer.PlayCurrencyPerformance([ManorPurse.Pay(task.Award.ID, task.Award.Count)], from, hasCountFlutterUp: true);
        }
    }

    public static void DeActiveTask()
    {
        Store.DeactivateTask(ManorDailyTask);
        Store.DeactivateTask(ManorTask);
        Places.ResetStorage();
    }

    private static IEnumerable<ManorTaskTableData> TasksOf(int chainID) =>
        Chains.FirstOrDefault(chain => chain.Key == chainID) ?? Enumerable.Empty<ManorTaskTableData>();

    private static int MoveTo(ManorTaskTableData task)
    {
        Places.SetChainCurrentTaskID(task.taskChain, task.taskID);
        Store.ActivateTask(ManorTask, task.taskID);
        TaskSystem.GetInstance().CheckSingleTask(task.taskID, ManorTask);
        return task.taskID;
    }
}
