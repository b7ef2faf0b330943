/*
 * Runs a task pass whose purchase flag is saved in the player's archive, while task states live in
 * AllTaskProxy. Start activates the module and has UpdateTime recompute the count and red dot each
 * second, then post Refreshed. Subclasses supply the product, the messages and the reward report.
 * OnGetVip pays and leads to OnGetVipSuccess, which opens the paid tasks.
 */
namespace Game.Meta;

/// <summary>A fixed ladder of tasks, of which some pay only once its one product is bought.</summary>
public abstract class GuidePassSystem<TSelf, TData>(TaskModuleEnum module, CurrencyObtainPass reason)
    : ArchiveStore<TSelf, TData>, IGuidePass
    where TSelf : GuidePassSystem<TSelf, TData>, new()
    where TData : ArchivesModelBase, IArchiveRoot<TData>, IGuidePassData
{
    public IEnumerable<NewPassTaskTableData> Tasks => TaskSystem.GetInstance().data.Of(module).Cast<NewPassTaskTableData>();

    public bool IsVip => Data.IsVip;

    /// <summary>The tasks that are met, whether collected or not.</summary>
    public int CompleteCount { get; private set; }

    /// <summary>
    /// Holds the answer of the last UpdateTime, so after a claim or purchase it can lag until the
    /// next tick.
    /// </summary>
    public bool HasRedpoint { get; private set; }

    public abstract string AppleShopId { get; }

    public abstract Message Refreshed { get; }

    public abstract Message GotVip { get; }

    private static AllTaskProxy Store => AllTaskProxy.GetInstance();

    public bool IsLocked(NewPassTaskTableData task) => task.IsPaid && !IsVip;

    public bool CanClaim(NewPassTaskTableData task) => !IsLocked(task) && Store.EnableCollectAward(module, task.taskID);

    public void OnGetVip()
    {
        // The id is read once, so the product paid for and the one confirmed are the same.
        var product = AppleShopId;
        PayProxy.GetInstance().PayInReal(product, () => OnGetVipSuccess(product));
    }

    public void OnGetVipSuccess(string productId)
    {
        // Payments for other products are ignored, so the flag and the message belong to this pass
        // alone.
        if (productId == AppleShopId)
        {
            Data.IsVip = true;
            GotVip.Post();
        }
    }

    /// <summary>What was granted; null when the task is not due.</summary>
    public DropResult? OnGetReward(int taskID)
    {
        // The order matters: an unknown or locked task stops before NotifyCollectAward, which
        // marks the award as collected and so must come last.
        if (TaskSystem.GetInstance().GetTaskTableData(taskID, module) is not NewPassTaskTableData task
            || IsLocked(task) || !Store.NotifyCollectAward(module, taskID))
        {
            return null;
        }

        SendToBI_GetReward(taskID);
        return task.Prize.Grant(reason);
    }

    /// <summary>
    /// The module is activated before the first update reads its tasks. That update runs at once so
    /// the values are filled before the first tick, and the repetition ends with the user scope.
    /// </summary>
    protected void Start()
    {
        TaskSystem.GetInstance().ActivateModule(module);
        UpdateTime();
        SingletonManager.UserScope.EverySecond(UpdateTime);
    }

    protected virtual void UpdateTime()
    {
        CompleteCount = Store.GetTaskItemsByCondition(module, static task => task.TaskStatus != TaskStatusEnum.Processing);
        // Without a completed task in the module, the walk over its tasks is skipped.
        HasRedpoint = Store.HasCompleted(module) && Tasks.Any(CanClaim);
        // Posted at each tick, even when neither value has changed.
        Refreshed.Post();
    }

    protected abstract void SendToBI_GetReward(int taskID);
}
