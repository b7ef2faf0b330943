using static Game.Meta.TaskStatusEnum;

namespace Game.Meta;

/// <summary>The progress of every task of every module. A task has progress only between its activation and its deactivation.</summary>
public sealed partial class AllTaskProxy : SingletonObject<AllTaskProxy>
{
    private static RTSTaskData Data => TaskProxy.GetInstance().Data;

    public bool CheckTaskHasBeenActivated(TaskModuleEnum taskModule, int taskID) => Find(taskModule, taskID) != null;

    /// <summary>Starts counting for a task. False, and nothing changes, when it is active already or has no row.</summary>
    public bool ActivateTask(TaskModuleEnum taskModule, int taskID)
    {
        var tasks = TasksOf(taskModule) ?? (Data.DataDic[(int)taskModule] = []);
        if (tasks.ContainsKey(taskID) || TaskSystem.GetInstance().GetTaskTableData(taskID, taskModule) is not { } row)
        {
            return false;
        }

        tasks[taskID] = new RTSTaskItemData { TaskType = row.taskType, TaskID = taskID };
        return true;
    }

    public bool DeactivateTask(TaskModuleEnum taskModule, int taskID) => TasksOf(taskModule)?.TryRemove(taskID) ?? false;

    public bool DeactivateTask(TaskModuleEnum taskModule)
    {
        var tasks = TasksOf(taskModule);
        tasks?.Clear();
        return tasks != null;
    }

    /// <summary>Starts one task over, or the whole module for an id below 1.</summary>
    public void ClearTaskStorageData(TaskModuleEnum taskModule, int taskID)
    {
        foreach (var task in Stored(taskModule).Where(task => taskID < 1 || task.TaskID == taskID))
        {
            task.Num = 0;
            task.NumDic.Clear();
            task.TaskStatus = Processing;
        }
    }

    /// <summary>The stored record, or a blank one whose changes are lost.</summary>
    public RTSTaskItemData GetTaskType_Status_CountData(TaskModuleEnum taskModule, int taskID) =>
        Find(taskModule, taskID) ?? new RTSTaskItemData
        {
            TaskID = taskID,
            TaskType = PassedMainTask(taskModule, taskID)?.taskType ?? TaskTypeEnum.IntensifyAttribute,
            TaskStatus = GetTaskStatus(taskModule, taskID),
        };

    public TaskStatusEnum GetTaskStatus(TaskModuleEnum taskModule, int taskID) =>
        Find(taskModule, taskID)?.TaskStatus ?? (PassedMainTask(taskModule, taskID) != null ? Collected : Processing);

    /// <summary>True when a stored status changed.</summary>
    public bool ExchangeTaskStatus(TaskModuleEnum taskModule, int taskID, TaskStatusEnum taskStatus)
    {
        var task = Find(taskModule, taskID);
        var changes = task != null && task.TaskStatus != taskStatus;
        if (changes)
        {
            task!.TaskStatus = taskStatus;
            MSG_TASK_STATUS_UPDATE.Post(taskModule, taskID, taskStatus);
        }

        if (taskModule == TaskModuleEnum.MainTask && taskStatus == Completed)
        {
            MSG_TUTORIAL_TRIGGER.Post(Tutorial.Trigger.MISSION_COMPLETE, Data.MainTaskID, 0);
            MSG_TUTORIAL_TRIGGER.Post(Tutorial.Trigger.MISSION_COMPLETE_SOFT, Data.MainTaskID, 0);
            SystemManagement.Report(SystemConditionType.TASK_COMPLETE, taskID);
        }
        else if (taskModule == TaskModuleEnum.DailyTask && taskStatus is Completed or Collected)
        {
            BIEventHelper.SendTaskEveryDay(taskID, taskStatus);
        }

        return changes;
    }

    public bool EnableCollectAward(TaskModuleEnum taskModule, int taskID) => GetTaskStatus(taskModule, taskID) == Completed;

    public bool NotifyCollectAward(TaskModuleEnum taskModule, int taskID) =>
        EnableCollectAward(taskModule, taskID) && ExchangeTaskStatus(taskModule, taskID, Collected);

    public List<int> GetCompleted_CollectedIdListOfModule(TaskModuleEnum taskModule) =>
        [.. Stored(taskModule).Where(task => task.TaskStatus != Processing).Select(task => task.TaskID)];

    public List<int> GetCompletedIdListOfModule(TaskModuleEnum taskModule) =>
        [.. Stored(taskModule).Where(task => task.TaskStatus == Completed).Select(task => task.TaskID)];

    /// <summary>Whether a reward of the module waits to be taken.</summary>
    public bool HasCompleted(TaskModuleEnum taskModule) => GetTaskItemsByCondition(taskModule, task => task.TaskStatus == Completed) > 0;

    /// <summary>Counts the module's tasks that pass, and appends them to <paramref name="result"/>.</summary>
    public int GetTaskItemsByCondition(TaskModuleEnum taskModule, Predicate<RTSTaskItemData> predicate,
        List<RTSTaskItemData>? result = null)
    {
        if (TasksOf(taskModule) is not { } tasks)
        {
            return 0;
        }

        var count = 0;
        foreach (var (_, task) in tasks)
        {
            if (predicate(task))
            {
                result?.Add(task);
                count++;
            }
        }

        return count;
    }

    /// <summary>Starts over every task, of any module, that counts by the day.</summary>
    public void ClearDailyStorageData()
    {
        foreach (var (module, task) in Snapshot())
        {
            if (AllTaskTableDatas.GetCountType(task.TaskType, module) == TaskCountTypeEnum.TodayCountAfterActivation)
            {
                TasksOf(module)![task.TaskID] = new RTSTaskItemData { TaskType = task.TaskType, TaskID = task.TaskID };
            }
        }
    }

    /// <summary>Brings a save in line with tables that have changed since it was written.</summary>
    public void CheckStorageTaskType()
    {
        foreach (var (module, task) in Snapshot())
        {
            if (TaskSystem.GetInstance().GetTaskTableData(task.TaskID, module) is not { } row)
            {
                DeactivateTask(module, task.TaskID);
            }
            else if (row.taskType != task.TaskType)
            {
                task.TaskType = row.taskType;
            }
        }
    }

    /// <summary>The stored record of an activated task.</summary>
    public RTSTaskItemData? Find(TaskModuleEnum taskModule, int taskID) => TasksOf(taskModule)?.GetValueOrDefault(taskID);

    private static KwdDictionary<int, RTSTaskItemData>? TasksOf(TaskModuleEnum module) => Data.DataDic.GetValueOrDefault((int)module);

    private static IEnumerable<RTSTaskItemData> Stored(TaskModuleEnum module) =>
        TasksOf(module)?.Values() ?? Enumerable.Empty<RTSTaskItemData>();

    private static List<(TaskModuleEnum Module, RTSTaskItemData Task)> Snapshot() =>
        [.. Data.DataDic.SelectMany(module => module.Value.Values().Select(task => ((TaskModuleEnum)module.Key, task)))];

    // Of the main chain only the current task is stored.
    private static TaskTableData? PassedMainTask(TaskModuleEnum module, int taskID) =>
        module == TaskModuleEnum.MainTask && taskID < Data.MainTaskID && TasksOf(module) != null
            ? TaskSystem.GetInstance().GetTaskTableData(taskID, module)
            : null;
}
