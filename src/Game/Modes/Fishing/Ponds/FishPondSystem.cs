/*
 * Walks the ponds in ID order and opens each one whose tasks are all done, stopping at the first
 * that still has one in progress. Init does this once, and again whenever a pond task changes
 * status. The state is kept in FishPondProxy, whose UnlockFishPond posts the news. Permits come
 * separately, through UnlockFishPondVip.
 */
namespace Game.Modes.Fishing;

/// <summary>Opens the ponds one after the other, each by its tasks, and hands out their permits.</summary>
public static class FishPondSystem
{
    private const TaskModuleEnum Module = TaskModuleEnum.FishPondUnlockedTask;

    private static FishPondProxy Ponds => FishPondProxy.GetInstance();

    [GameStep(GamePhase.StartUp, 23, 3)]
    public static void Init()
    {
        MSG_TASK_STATUS_UPDATE.Listen(SingletonManager.UserScope, (module, _, _) =>
        {
            if (module == Module)
            {
                ActiveUnlockPondTask();
            }
        });
        ActiveUnlockPondTask();
        // While the saved ID is -1, Current falls back to the first pond, whose ID is stored here.
        if (Ponds.Data.FishPondIDAtLastExit < 0)
        {
            Ponds.Data.FishPondIDAtLastExit = Ponds.CurrentFishPondID;
        }
    }

    public static bool SwitchFishPond(int pondID)
    {
        if (!Ponds.IsUnlocked(pondID))
        {
            return false;
        }

        // Stored before the message, so listeners that read Current get the new pond.
        Ponds.Data.FishPondIDAtLastExit = pondID;
        MSG_FISHPOND_SWITCH.Post(pondID);
        return true;
    }

    [Grants(Acquisition.FishPondVip)]
    public static void Grant(PaymentProductInfo product) =>
        UnlockFishPondVip(DataCenter.FishingLevelsConfigData.Data[product.GameProductID]);

    public static void UnlockFishPondVip(FishingLevelConfig pond)
    {
        // A second grant for the same pond does nothing, so its gift is dropped once.
        if (!Ponds.HasVip(pond.ID))
        {
            Ponds.Data.UnlockedVipFishPondIDs.Add(pond.ID);
            UICommonTools.ShowRewards(DropSystem.GetInstance().Drop(pond.Pass_Reward, CurrencyObtainPass.钓鱼_VIP));
        }
    }

    // Only the tasks of the first locked pond count, and one that is done stays done.
    public static void ActiveUnlockPondTask()
    {
        var tasks = AllTaskProxy.GetInstance();
        foreach (var pond in DataCenter.FishingLevelsConfigData.Data.Values.Where(pond => !Ponds.IsUnlocked(pond.ID)))
        {
            Array.ForEach(pond.FishPondUnlockIDs, task => tasks.ActivateTask(Module, task));
            // A pond without tasks passes too, and the loop goes on, so one call can open several.
            if (pond.FishPondUnlockIDs.Any(task => tasks.GetTaskStatus(Module, task) == TaskStatusEnum.Processing))
            {
                return;
            }

            Ponds.UnlockFishPond(pond);
        }
    }
}
