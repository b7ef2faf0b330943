/*
 * Answers which tasks of one module are locked, claimable or done, and pays out their prizes. The
 * state of each task lives in AllTaskProxy, while the purchase state is the IsVip value given at
 * construction.
 */
namespace Game.Meta;

/// <summary>A fixed ladder of tasks, of which some pay only once its one product is bought.</summary>
public sealed record GuidePass(
    TaskModuleEnum Module, bool IsVip, string AppleShopId, CurrencyObtainPass Reason, string EventName, string EventPrefix)
{
    /// <summary>
    /// The task type that marks a row as paid; rows of other types are open to everybody.
    /// </summary>
    private const int PaidRow = 2;

    public IEnumerable<NewPassTaskTableData> Tasks => TaskSystem.GetInstance().data.Of(Module).Cast<NewPassTaskTableData>();

    /// <summary>
    /// Counts each task that has left Processing, so collected ones stay in the count.
    /// </summary>
    public int CompleteCount => Store.GetTaskItemsByCondition(Module, task => task.TaskStatus != TaskStatusEnum.Processing);

    public bool HasRedpoint => Tasks.Any(CanClaim);

    private static AllTaskProxy Store => AllTaskProxy.GetInstance();

    public static PassPrize PrizeOf(NewPassTaskTableData task) => new(task.taskAwardType, task.taskAwardCount, task.param1);

    public bool IsLocked(NewPassTaskTableData task) => task.type == PaidRow && !IsVip;

    public bool CanClaim(NewPassTaskTableData task) => !IsLocked(task) && Store.EnableCollectAward(Module, task.taskID);

    /// <summary>What was granted; null when the task is not due.</summary>
    public DropResult? OnGetReward(NewPassTaskTableData task)
    {
        // The lock is tested first, so a locked task is not marked as collected.
        // NotifyCollectAward must succeed before anything is granted.
        if (IsLocked(task) || !Store.NotifyCollectAward(Module, task.taskID))
        {
            return null;
        }

        BIEventHelper.SendEvent(EventName, ($"{EventPrefix}_have", IsVip ? "1" : "0"), ($"{EventPrefix}_id", $"{task.taskID}"));
        return PrizeOf(task).Grant(Reason);
    }
}
