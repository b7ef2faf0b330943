using static Game.Meta.TaskModuleEnum;

namespace Game.Meta;

/// <summary>A ladder of tasks that all count from the start, but are collected strictly in order.</summary>
public sealed class GrowthJournalSystem : SingletonObject<GrowthJournalSystem>
{
    /// <summary>The task whose turn it is; those that cannot be offered are stepped over.</summary>
    public TaskTableData? ActiveTask => Ladder.FirstOrDefault(task => task.taskID >= Saved.ActiveTaskID);

    public IEnumerable<TaskTableData> Ladder => TaskSystem.GetInstance().Offered(GrowthJournal);

    public bool HasRedpoint => ActiveTask is { } task && AllTaskProxy.GetInstance().EnableCollectAward(GrowthJournal, task.taskID);

    private static RTSGrowthJournalData Saved => GrowthJournalProxy.GetInstance().Data;

    // The task store keeps a collected step as completed: the place on the ladder alone records the payment.
    public bool IsCollected(int taskID) => taskID < Saved.ActiveTaskID;

    public void CollectAward(int taskID, Vector2 iconPos)
    {
        if (ActiveTask?.taskID != taskID || !HasRedpoint)
        {
            return;
        }

        Saved.ActiveTaskID = taskID + 1;
        TaskSystem.GetInstance().TaskAwardSender.SendTaskAward(taskID, iconPos, GrowthJournal);
        MSG_GROWTH_JOURNAL_REFRESH_ITEM.Post(Saved.ActiveTaskID);
        BIEventHelper.SendGrowUpTaskEvent(taskID);
    }

    /// <summary>The collected steps, with the active one once it is met, over all steps.</summary>
    public string GetTotleProgress() => $"{Ladder.Count(task => IsCollected(task.taskID)) + (HasRedpoint ? 1 : 0)}/{Ladder.Count()}";
}
