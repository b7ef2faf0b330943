/*
 * Turns a task's table row into a payment: the module gives the reason to book, and the award type
 * decides between a drop and an animated currency gain. It keeps no state, so TaskSystem.Collect
 * marks the task as collected before calling it.
 */
namespace Game.Meta;

/// <summary>Pays the modules whose reward is a plain currency or a drop. The caller sees to it that a task is paid once.</summary>
public sealed class TaskAwardSender
{
    public void SendTaskAward(int taskID, Vector2 aniStartPos, TaskModuleEnum module)
    {
        // Without a row, or for a module that ReasonOf answers with null, nothing is paid and the
        // caller is not told.
        if (TaskSystem.GetInstance().GetTaskTableData(taskID, module) is not { } task || ReasonOf(module) is not { } reason)
        {
            return;
        }

        if (task.taskAwardType == TaskTableData.DropAward)
        {
            UICommonTools.ShowRewards(DropSystem.GetInstance().Drop(task.taskAwardCount, CurrencyObtainPass.成长任务));
            return;
        }

        CoinProxy.GetInstance().AddCoinWithAnimation(task.taskAwardType, task.taskAwardCount, aniStartPos, false, true, reason);
    }

    private static CurrencyObtainPass? ReasonOf(TaskModuleEnum module) => module switch
    {
        TaskModuleEnum.MainTask => CurrencyObtainPass.主线任务,
        TaskModuleEnum.DailyTask => CurrencyObtainPass.每日任务,
        TaskModuleEnum.SevenDaysTask => CurrencyObtainPass.七日任务,
        TaskModuleEnum.GrowthJournal => CurrencyObtainPass.成长任务,
        TaskModuleEnum.FishDailyOrderTask => CurrencyObtainPass.钓鱼每日订单任务,
        TaskModuleEnum.ActivityThemeTask => CurrencyObtainPass.周期主题活动,
        _ => null,
    };
}
