namespace Game.Modes.Fishing;

/// <summary>The day's fish orders, drawn by weight from those that the open ponds allow. Their progress is in the task store.</summary>
public sealed class FishDailyTaskSystem : ArchiveStore<FishDailyTaskSystem, RTSFishDailyOrderTaskData>
{
    public const TaskModuleEnum Module = TaskModuleEnum.FishDailyOrderTask;

    public IEnumerable<FishDailyTaskTableData> Orders => Data.ActiveTaskIDs.Values().Select(Find).OfType<FishDailyTaskTableData>();

    public bool AllActivedTaskIsCompleted => Orders.All(order => StatusOf(order) == TaskStatusEnum.Collected);

    private static int TaskCount => FishBaseConfig.Int(FishParameter.OrderSlots);

    private static AllTaskProxy Tasks => AllTaskProxy.GetInstance();

    public static FishDailyTaskTableData? Find(int id) => TaskSystem.GetInstance().GetTaskTableData(id, Module) as FishDailyTaskTableData;

    public static TaskStatusEnum StatusOf(TaskTableData order) => Tasks.GetTaskStatus(Module, order.taskID);

    public static bool Redpoint() => Tasks.HasCompleted(Module);

    // Not a start-up step: the task system announces a new day during its own.
    public override void OnFinished()
    {
        MSG_FISHDAILY_REFRESH.Listen(SingletonManager.UserScope, NewDay);
        MSG_TASK_STATUS_UPDATE.Listen(SingletonManager.UserScope, OnTaskStatusUpdate);
    }

    public void FillSlots()
    {
        foreach (var slot in Enumerable.Range(0, TaskCount).Where(slot => !Data.ActiveTaskIDs.ContainsKey(slot)))
        {
            RefreshActiveTask(slot);
        }
    }

    public bool IsEnableSubmitFish(FishingItemTableData item) => Orders.Any(order => StatusOf(order) == TaskStatusEnum.Processing
        && (order.taskType, order.taskCondition_1) is var asked
        && (asked == (TaskTypeEnum.TheNumOfSubmitSpecifiedIDFish, item.ID)
            || asked == (TaskTypeEnum.TheNumOfSubmitSpecifiedTypeFish, (int)item.Group)));

    /// <summary>Hands in the catch on the hook.</summary>
    public void SubmitFish()
    {
        var result = FishingResultProxy.GetInstance();
        if (result.IsItemOnHook && IsEnableSubmitFish(result.Item))
        {
            result.ClearHook();
            MSG_FISH_TASK_SUBMIT_TYPE.Post((int)result.Item.Group, 1);
            MSG_FISH_TASK_SUBMIT_ID.Post(result.Item.ID, 1);
        }
    }

    public void ResetSingle(FishDailyTaskTableData order)
    {
        if (Orders.Contains(order) && StatusOf(order) == TaskStatusEnum.Processing && Pool().Count > 0
            && Pay(GameConstants.CURRENCY_TYPE_FISH_ORDER_TASK_REFRESH_CARD, FishParameter.OrderSwapPrice))
        {
            RefreshActiveTask(Data.ActiveTaskIDs.First(slot => slot.Value == order.taskID).Key);
        }
    }

    public void ResetAll()
    {
        if (AllActivedTaskIsCompleted && Pay(GameConstants.CURRENCY_TYPE_FISH_ORDER_TASK_RESET_CARD, FishParameter.OrderResetPrice))
        {
            for (var slot = 0; slot < TaskCount; slot++)
            {
                RefreshActiveTask(slot);
            }
        }
    }

    private static bool Pay(int currency, FishParameter price) =>
        CoinProxy.GetInstance().TrySpend(currency, FishBaseConfig.Int(price), CurrencyObtainPass.钓鱼每日订单任务);

    private static bool IsUnlocked(FishDailyTaskTableData order) => order.taskUnlockType switch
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

    private List<FishDailyTaskTableData> Pool() =>
    [
        .. TaskSystem.GetInstance().data.Of(Module).OfType<FishDailyTaskTableData>()
            .Where(order => order.taskRandomWeight > 0 && IsUnlocked(order) && !Data.ActiveTaskIDs.ContainsValue(order.taskID)),
    ];

    private void RefreshActiveTask(int slot)
    {
        if (Pool() is not { Count: > 0 } pool)
        {
            return;
        }

        if (Data.ActiveTaskIDs.TryGetValue(slot, out var old))
        {
            Tasks.DeactivateTask(Module, old);
        }

        var id = WeightedDraw.Pick(pool, order => order.taskRandomWeight).taskID;
        Data.ActiveTaskIDs[slot] = id;
        Tasks.ActivateTask(Module, id);
        MSG_FISHDAILY_ACTIVE_TASK.Post(slot, id);
        MSG_TASK_FISH_DAILY_ORDER_TASK_REFRESH_ONE_TASK.Post();
    }

    private void NewDay()
    {
        Tasks.DeactivateTask(Module);
        Data.ActiveTaskIDs.Clear();
    }
}
