using static Game.Meta.TaskModuleEnum;

namespace Game.Meta;

/// <summary>A ladder of tasks that all count from the start, but are collected strictly in order.</summary>
public sealed class GrowthJournalSystem : SingletonObject<GrowthJournalSystem>
{
    /// <summary>The tasks in the order of their ids, which run from 1 without a gap.</summary>
    public static IReadOnlyList<TaskTableData> Ladder => TaskSystem.GetInstance().data.Of(GrowthJournal);

    public int ActiveTaskID => Saved.ActiveTaskID;

    public bool HasRedpoint => AllTaskProxy.GetInstance().EnableCollectAward(GrowthJournal, ActiveTaskID);

    private static RTSGrowthJournalData Saved => GrowthJournalProxy.GetInstance().Data;

    // The task store keeps a collected step as completed: the place on the ladder alone records the payment.
    public GrowthJournaItemlStatus GetItemStatus(int taskID) => taskID < ActiveTaskID
        ? GrowthJournaItemlStatus.Collected
        : taskID == ActiveTaskID ? GrowthJournaItemlStatus.Active : GrowthJournaItemlStatus.Lock;

    public void CollectAward(int taskID, Vector2 iconPos)
    {
        if (GetItemStatus(taskID) != GrowthJournaItemlStatus.Active || !HasRedpoint)
        {
            return;
        }

        Saved.ActiveTaskID = taskID + 1;
        TaskSystem.GetInstance().TaskAwardSender.SendTaskAward(taskID, iconPos, GrowthJournal);
        MSG_GROWTH_JOURNAL_REFRESH_ITEM.Post(Saved.ActiveTaskID);
        BIEventHelper.SendGrowUpTaskEvent(taskID);
    }

    /// <summary>The collected steps, with the active one once it is met, over all steps.</summary>
    public string GetTotleProgress() => $"{Math.Clamp(ActiveTaskID - (HasRedpoint ? 0 : 1), 0, Ladder.Count)}/{Ladder.Count}";
}
