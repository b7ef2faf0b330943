/*
 * Shapes task milestones into named analytics fields and hands them to SendEvent, with states
 * flattened to numbers.
 */
namespace Game.Core;

// The events of the main chain, the daily tasks, the seven days and the growth journal.
public static partial class BIEventHelper
{
    public static void SendMainTaskCollected(int taskID) => SendEvent("collect_main_task_reward", ("task_id", taskID));

    /// <summary>
    /// Progress goes out as 1 whatever the status; the reward field alone separates a collected
    /// task from the rest.
    /// </summary>
    public static void SendTaskEveryDay(int dailyTaskID, TaskStatusEnum status) => SendEvent("TaskEveryDay",
        ("daytask_id", dailyTaskID), ("daytask_progress", 1), ("daytask_reward", status == TaskStatusEnum.Collected ? 1 : 0));

    /// <summary>
    /// The box type is 1 when unlocked and 2, not 0, otherwise.
    /// </summary>
    public static void Send7DaysTask(int taskID, int days, bool isUnlock, int progressAwardID) => SendEvent("SevenDayTask",
        ("sevendaytask_id", taskID), ("sevendaytask_day", days), ("sevendaytask_boxtype", isUnlock ? 1 : 2),
        ("sevendaytask_boxcount", progressAwardID));

    public static void SendGrowUpTaskEvent(int taskID) => SendEvent("GrowupTask", ("growuptask_id", taskID));
}
