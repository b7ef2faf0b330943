/*
 * Keeps a set number of slots filled with fish orders that are drawn from the unlocked ones. Init
 * unlocks orders as ponds and systems open; a slot is filled by RefreshActiveTask, either when
 * GetActivedTaskID finds it empty or when the player pays for a reset. Reading Orders can
 * therefore write to the store and post messages. The store holds which order is in which slot and
 * AllTaskProxy holds the status, so the class itself keeps nothing. Catches count towards orders
 * through the messages that SubmitFish posts.
 */
using Game.Events.Activities;

namespace Game.Modes.Fishing;

/// <summary>Draws the day's fish orders by weight, and lets the player hand in, swap and renew them.</summary>
public static class FishDailyTaskSystem
{
    public const TaskModuleEnum Module = TaskModuleEnum.FishDailyOrderTask;

    /// <summary>Today's orders. An empty slot draws one when it is looked at.</summary>
    public static IEnumerable<FishDailyTaskTableData> Orders =>
        Enumerable.Range(0, TaskCount).Select(GetActivedTaskID).Select(Find).OfType<FishDailyTaskTableData>();

    private static int TaskCount => FishBaseConfig.Int(FishParameter.OrderSlots);

    private static FishDailyTaskProxy Store => FishDailyTaskProxy.GetInstance();

    private static AllTaskProxy Tasks => AllTaskProxy.GetInstance();

    /// <summary>
    /// Leaves out orders already in a slot, IDs without a table row and weights of 0 or less, so an
    /// unlocked order may still not be drawable.
    /// </summary>
    private static List<FishDailyTaskTableData> Drawable =>
        [.. Store.GetRandomPool().Select(Find).OfType<FishDailyTaskTableData>().Where(order => order.taskRandomWeight > 0)];

    [GameStep(GamePhase.StartUp, 23, 2)]
    public static void Init()
    {
        // One listener for each unlock type in IsUnlocked; the direct call below catches
        // conditions that hold already. Repeats do no harm, as the store skips IDs it has.
        MSG_SYSTEM_OPEN.Listen(SingletonManager.UserScope, (_, _) => UnlockTasks());
        MSG_FISHPOND_UNLOCK.Listen(SingletonManager.UserScope, _ => UnlockTasks());
        MSG_TASK_STATUS_UPDATE.Listen(SingletonManager.UserScope, OnTaskStatusUpdate);
        UnlockTasks();
    }

    public static FishDailyTaskTableData? Find(int id) => TaskSystem.GetInstance().GetTaskTableData(id, Module) as FishDailyTaskTableData;

    public static TaskStatusEnum StatusOf(TaskTableData order) => Tasks.GetTaskStatus(Module, order.taskID);

    public static bool Redpoint() => Tasks.HasCompleted(Module);

    /// <summary>
    /// Also true when Orders is empty, so ResetAll still needs its check on Drawable.
    /// </summary>
    public static bool AllActivedTaskIsCompleted() => Orders.All(order => StatusOf(order) == TaskStatusEnum.Collected);

    /// <summary>The order in a slot; -1 if there is none to draw.</summary>
    public static int GetActivedTaskID(int index) =>
        Store.Data.ActiveTaskIDs.TryGetValue(index, out var id) ? id : RefreshActiveTask(index);

    /// <summary>The slot that holds an order; -1 once it is gone.</summary>
    public static int SlotOf(FishDailyTaskTableData order) =>
        Enumerable.Range(0, TaskCount).FirstOrDefault(slot => Store.Data.ActiveTaskIDs.GetValueOrDefault(slot) == order.taskID, -1);

    /// <summary>
    /// An order asks for a fish by ID or by group, so type and parameter are compared as one pair.
    /// Orders that are completed or collected accept no fish.
    /// </summary>
    public static bool IsEnableSubmitFish(FishingItemTableData item) => Orders.Any(order => StatusOf(order) == TaskStatusEnum.Processing
        && (order.taskType, order.taskCondition_1) is var asked
        && (asked == (TaskTypeEnum.TheNumOfSubmitSpecifiedIDFish, item.ID)
            || asked == (TaskTypeEnum.TheNumOfSubmitSpecifiedTypeFish, (int)item.Group)));

    /// <summary>Hands in the catch on the hook.</summary>
    public static void SubmitFish()
    {
        var result = FishingResultProxy.GetInstance();
        if (result.IsItemOnHook && IsEnableSubmitFish(result.Item))
        {
            result.ClearHook();
            ActivityFishPartyProxy.GetInstance().AddFish((int)result.Item.Group);
            MSG_FISH_TASK_SUBMIT_TYPE.Post((int)result.Item.Group, 1);
            MSG_FISH_TASK_SUBMIT_ID.Post(result.Item.ID, 1);
        }
    }

    /// <summary>Swaps an order that is not done for another.</summary>
    public static bool ResetSingle(int index) => Find(GetActivedTaskID(index)) is { } order
        && StatusOf(order) == TaskStatusEnum.Processing && Drawable.Count > 0
        && Pay(GameConstants.CURRENCY_TYPE_FISH_ORDER_TASK_REFRESH_CARD, FishParameter.OrderSwapPrice)
        && RefreshActiveTask(index) > 0;

    /// <summary>Draws new orders once all of today's are collected.</summary>
    public static bool ResetAll()
    {
        if (!AllActivedTaskIsCompleted())
        {
            UICommonTools.ShowTips("订单重置系统提示飘字");
            return false;
        }

        // The pool is checked before Pay, so nothing is spent when there is nothing to draw.
        if (Drawable.Count == 0 || !Pay(GameConstants.CURRENCY_TYPE_FISH_ORDER_TASK_RESET_CARD, FishParameter.OrderResetPrice))
        {
            return false;
        }

        // Each draw frees the order it replaces for the slots after it. With orders 1 to 4
        // drawable by weight, 1 to 3 in the slots and 4 spare, the slots become 4, 1, 2.
        for (var index = 0; index < TaskCount; index++)
        {
            RefreshActiveTask(index);
        }

        return true;
    }

    private static bool Pay(int currency, FishParameter price) =>
        CoinProxy.GetInstance().TrySpend(currency, FishBaseConfig.Int(price), CurrencyObtainPass.钓鱼每日订单任务);

    private static void UnlockTasks()
    {
        foreach (var order in TaskSystem.GetInstance().data.Of(Module).Where(IsUnlocked))
        {
            Store.UnlockTask(order.taskID);
        }
    }

    private static bool IsUnlocked(TaskTableData order) => order.taskUnlockType switch
    {
        TaskUnlockType.FishPondUnlock => FishPondProxy.GetInstance().IsUnlocked(order.taskUnlockAimParameter),
        TaskUnlockType.SystemOpen => SystemManagement.IsSystemOpen($"{order.taskUnlockAimParameter}"),
        _ => false,
    };

    private static void OnTaskStatusUpdate(TaskModuleEnum module, int id, TaskStatusEnum status)
    {
        if (module == Module && status != TaskStatusEnum.Processing && Find(id) is { } order)
        {
            BIEventHelper.SendFishDailyOrderTask(id, status, order.taskStarCount_quality);
        }
    }

    private static int RefreshActiveTask(int index)
    {
        // Taken while the slot still holds its old order, so that order is not in the pool and a
        // swap cannot return it.
        var pool = Drawable;
        if (pool.Count == 0)
        {
            // The slot stays as it was; if it is empty, the next look tries again.
            return -1;
        }

        var id = WeightedDraw.Pick(pool, order => order.taskRandomWeight).taskID;
        Store.ActiveTask(index, id);
        MSG_TASK_FISH_DAILY_ORDER_TASK_REFRESH_ONE_TASK.Post();
        return id;
    }
}
