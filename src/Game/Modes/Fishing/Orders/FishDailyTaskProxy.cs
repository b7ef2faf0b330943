namespace Game.Modes.Fishing;

/// <summary>The day's orders by their slots. Their progress is in the task store.</summary>
public sealed class FishDailyTaskProxy : ArchiveStore<FishDailyTaskProxy, RTSFishDailyOrderTaskData>
{
    private const TaskModuleEnum Module = TaskModuleEnum.FishDailyOrderTask;

    private static AllTaskProxy Tasks => AllTaskProxy.GetInstance();

    // Not a start-up step: the task system announces a new day during its own.
    public override void OnFinished() => MSG_FISHDAILY_REFRESH.Listen(SingletonManager.UserScope, NewDay);

    public void UnlockTask(int taskID)
    {
        if (!Data.UnlockedTaskIDs.Contains(taskID))
        {
            Data.UnlockedTaskIDs.Add(taskID);
            MSG_FISHDAILY_UNLOCK_TASK.Post(taskID);
        }
    }

    public void ActiveTask(int index, int taskID)
    {
        if (Data.ActiveTaskIDs.TryGetValue(index, out var old))
        {
            Tasks.DeactivateTask(Module, old);
        }

        Data.ActiveTaskIDs[index] = taskID;
        Tasks.ActivateTask(Module, taskID);
        MSG_FISHDAILY_ACTIVE_TASK.Post(index, taskID);
    }

    /// <summary>The unlocked orders that are in no slot.</summary>
    public List<int> GetRandomPool() => [.. Data.UnlockedTaskIDs.Where(id => !Data.ActiveTaskIDs.ContainsValue(id))];

    private void NewDay()
    {
        Tasks.DeactivateTask(Module);
        Data.ActiveTaskIDs.Clear();
        (Data.NoMoreRemaindersToday_single, Data.NoMoreRemaindersToday_all) = (false, false);
    }
}
