using static Game.Meta.TaskModuleEnum;

namespace Game.Meta;

// The daily tasks, and the day change that starts them over.
public sealed partial class TaskSystem
{
    public const int AllDailyTasks = -1;

    public TaskStatusEnum GetDailyTaskStatus(int taskID) => Store.GetTaskStatus(DailyTask, taskID);

    public bool CheckDailyTaskIsUnlock(int taskID) => GetTaskTableData(taskID, DailyTask) is { } task
        && (task.taskUnlockType == TaskUnlockType.None
            || (task.taskUnlockType == TaskUnlockType.SystemOpen && SystemManagement.IsSystemOpen($"{task.taskUnlockAimParameter}")));

    public void CollectDailyTaskAward(int taskID, Vector2 aniStartPos)
    {
        if (Collect(taskID, aniStartPos, DailyTask))
        {
            MSG_DAILY_TASK_REFRESH.Post(taskID);
            RefreshDailyTaskEntryRedpoint();
        }
    }

    /// <summary>
    /// Answers what pays a task that is completed now. After the end of the day the next day's task stays as it is.
    /// </summary>
    public Action<Vector2> AwardOfToday(int taskID)
    {
        var day = TaskProxy.GetInstance().Data.Birthday;
        return from =>
        {
            if (day == TaskProxy.GetInstance().Data.Birthday)
            {
                CollectDailyTaskAward(taskID, from);
            }
            else
            {
                TaskAwardSender.SendTaskAward(taskID, from, DailyTask);
            }
        };
    }

    public void RefreshDailyTaskEntryRedpoint() => MSG_DAILY_TASK_ENTRY_REFRESH.Post(
        Store.GetTaskItemsByCondition(DailyTask, IsReady), HasDailyTaskEntryRedpoint() ?? RedpointNode.ePointType.Redpoint);

    /// <summary>A red point while a reward can be tapped for, the video mark while only videos are left, else nothing.</summary>
    public RedpointNode.ePointType? HasDailyTaskEntryRedpoint() => RedpointNode.PointFor(
        Store.GetTaskItemsByCondition(DailyTask, IsReadyToTap) > 0, Store.GetTaskItemsByCondition(DailyTask, IsReady) > 0);

    /// <summary>True when a new day has just begun.</summary>
    public bool CheckIsNewDay()
    {
        var saved = TaskProxy.GetInstance().Data;
        var today = TimeProxy.GetInstance().GetPlayedDays();
        if (saved.Birthday == today)
        {
            return false;
        }

        saved.Birthday = today;
        Store.ClearDailyStorageData();
        MSG_DAILY_TASK_REFRESH.Post(AllDailyTasks);
        MSG_FISHDAILY_REFRESH.Post();
        return true;
    }

    private static bool IsReady(RTSTaskItemData task) =>
        task.TaskStatus == TaskStatusEnum.Completed && GetInstance().CheckDailyTaskIsUnlock(task.TaskID);

    private static bool IsReadyToTap(RTSTaskItemData task) =>
        IsReady(task) && GetInstance().GetTaskTableData(task.TaskID, DailyTask)?.taskPickUpType == TaskPickUpType.Common;

    private void OnSystemOpen(string systemId, long timeStamp)
    {
        if (systemId == SystemIds.DailyTasks)
        {
            ActivateModule(DailyTask);
        }
    }

    private void OnModuleRefresh(TaskModuleEnum module)
    {
        if (module == DailyTask)
        {
            RefreshDailyTaskEntryRedpoint();
        }
    }
}
