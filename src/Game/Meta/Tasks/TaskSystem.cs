/*
 * Init subscribes the listeners once, cleans the saved records and activates the modules; Update
 * then does the periodic work. In each cycle Sweep asks TaskCheckFunction about the active tasks,
 * marks those that are met as completed and announces the modules concerned. A reward is taken
 * through Collect, which moves the status to collected before TaskAwardSender pays. Progress
 * itself lives in AllTaskProxy, and the other parts of the class add the daily tasks and the main
 * chain.
 */
using static Game.Meta.TaskModuleEnum;

namespace Game.Meta;

/// <summary>The centre of the tasks: it finds their rows, and once a second marks those that are met as completed.</summary>
public sealed partial class TaskSystem : SingletonObject<TaskSystem>
{
    public const string TaskCompleteAudioAsset = "completetask";

    private const float CycleSeconds = 1;

    // The manor and the themed activity add their modules while the player is there.
    private readonly List<TaskModuleEnum> _autoChecked =
        [.. Enum.GetValues<TaskModuleEnum>().Except([ManorTask, ActivityThemeTask, ManorDailyTask, MAX])];
    /// <summary>
    /// Scratch list for Sweep, kept between cycles to avoid a new allocation every second.
    /// </summary>
    private readonly List<(TaskModuleEnum Module, int TaskID)> _met = [];
    private bool _alreadyInit;
    private float _timer;

    public TaskSystemData data => TableCache.Get<TaskSystemData>();

    public TaskCheckFunctions TaskCheckFunction { get; } = new();

    public TaskAwardSender TaskAwardSender { get; } = new();

    private static AllTaskProxy Store => AllTaskProxy.GetInstance();

    [GameStep(GamePhase.StartUp, 6)]
    public void Init()
    {
        // Init may run again; the listeners must not be subscribed twice, while the steps below
        // are repeated each time.
        if (!_alreadyInit)
        {
            TaskCountFunctions.RegisterEventCallback(SingletonManager.GameScope);
            MSG_SYSTEM_OPEN.Listen(SingletonManager.GameScope, OnSystemOpen);
            MSG_TASK_STATUS_UPDATE.Listen(SingletonManager.GameScope, OnTaskStatusUpdate);
            MSG_TASK_MODULE_REFRESH.Listen(SingletonManager.GameScope, OnModuleRefresh);
            _alreadyInit = true;
        }

        // Comes first, so that records whose row is gone are dropped before anything is activated
        // or tested.
        Store.CheckStorageTaskType();
        SevenDaysTaskSystem.GetInstance().ActivateTask();
        ActivateModule(GrowthJournal);
        // Runs after saved records have been matched to the tables, since the daily reset looks up
        // how each task's type counts.
        CheckIsNewDay();
        StartMainChain();
        ActivateModule(MonsterStompDailyTask);
        ActivateModule(PurchaseEventSheepDailyTask);
    }

    [GameStep(GamePhase.Logic, 5)]
    public void Update(float deltaTime)
    {
        // No time adds up before Init, as the first test ends the condition early.
        if (!_alreadyInit || (_timer += deltaTime) < CycleSeconds)
        {
            return;
        }

        // Starts from zero and drops the surplus, so a frame of 3.5 seconds brings one cycle, not
        // three.
        _timer = 0;
        Sweep();
        CheckNeedRoolNext();
        if (CheckIsNewDay())
        {
            // Playing on past midnight counts as the new day's login; a real one is announced by the start-up.
            MSG_LOGIN_GAME.Post();
        }

        SevenDaysTaskSystem.GetInstance().CheckIsNewDay();
        MSG_TASK_DAILY_CD_TIMER.Post(TimeHelper.SecondsToNewDay);
    }

    public TaskTableData? GetTaskTableData(int taskID, TaskModuleEnum module) => data.Find(module, taskID);

    /// <summary>Activates all of them; those that are active already keep their progress.</summary>
    public void ActivateModule(TaskModuleEnum module)
    {
        foreach (var task in data.Of(module))
        {
            Store.ActivateTask(module, task.taskID);
        }
    }

    public void AddAutoCheckTaskModule(TaskModuleEnum module)
    {
        // Keeps the list free of duplicates, so that a single removal is enough to stop the
        // checks.
        if (!_autoChecked.Contains(module))
        {
            _autoChecked.Add(module);
        }
    }

    public void RemoveAutoCheckTaskModule(TaskModuleEnum module) => _autoChecked.Remove(module);

    /// <summary>
    /// Only an active task in progress qualifies: one without a record gives null, which is not
    /// equal to Processing, and a completed or collected one is not tested again.
    /// </summary>
    public bool CheckTaskIsComplete_logic(int taskID, TaskModuleEnum module) =>
        Store.Find(module, taskID)?.TaskStatus == TaskStatusEnum.Processing && TaskCheckFunction.Check(taskID, module);

    /// <summary>Tests one task without waiting for the next cycle.</summary>
    public TaskStatusEnum CheckSingleTask(int taskID, TaskModuleEnum module)
    {
        if (CheckTaskIsComplete_logic(taskID, module))
        {
            // The status changes before the refresh is posted, so listeners that count ready
            // rewards include this task.
            Store.ExchangeTaskStatus(module, taskID, TaskStatusEnum.Completed);
            MSG_TASK_MODULE_REFRESH.Post(module);
        }

        return Store.GetTaskStatus(module, taskID);
    }

    public float GetTaskProgress(int taskID, TaskModuleEnum module, out string progressText) =>
        TaskCheckFunction.GetProgress(taskID, module, out progressText);

    /// <summary>Pays a completed task through the <see cref="TaskAwardSender"/>, once.</summary>
    public bool Collect(int taskID, Vector2 aniStartPos, TaskModuleEnum module)
    {
        // Succeeds only from Completed and stores Collected, so a second tap ends here without
        // another payment.
        if (!Store.NotifyCollectAward(module, taskID))
        {
            return false;
        }

        // The result does not depend on the payment: a module the sender has no reason for is
        // still marked as collected.
        TaskAwardSender.SendTaskAward(taskID, aniStartPos, module);
        SoundManager.GetInstance().PlayOneshotSound(TaskCompleteAudioAsset);
        return true;
    }

    public void CollectSevenDaysTaskAward(int taskID, Vector2 aniStartPos)
    {
        if (Collect(taskID, aniStartPos, SevenDaysTask) && GetTaskTableData(taskID, SevenDaysTask) is SevenDaysTaskTableData task)
        {
            BIEventHelper.Send7DaysTask(taskID, task.days, isUnlock: true, progressAwardID: -1);
        }
    }

    // All tests come before the first change, because the listeners of a change may add and remove tasks.
    private void Sweep()
    {
        _met.Clear();
        foreach (var (key, tasks) in TaskProxy.GetInstance().Data.DataDic)
        {
            var module = (TaskModuleEnum)key;
            foreach (var (taskID, _) in tasks)
            {
                // Modules outside the list keep their records and counts, but are not completed by
                // the sweep.
                if (_autoChecked.Contains(module) && CheckTaskIsComplete_logic(taskID, module))
                {
                    _met.Add((module, taskID));
                }
            }
        }

        for (var i = 0; i < _met.Count; i++)
        {
            var (module, taskID) = _met[i];
            // If an earlier listener has deactivated this task, no record is found and no status
            // is stored.
            Store.ExchangeTaskStatus(module, taskID, TaskStatusEnum.Completed);
            // Tasks of a module stand together in the list, so the refresh goes out once, after
            // its last one. With daily, daily, seven days, it follows the second and third
            // entries.
            if (i == _met.Count - 1 || _met[i + 1].Module != module)
            {
                MSG_TASK_MODULE_REFRESH.Post(module);
            }
        }
    }

    private static void OnTaskStatusUpdate(TaskModuleEnum module, int taskID, TaskStatusEnum status)
    {
        // Both modules need the Completed status; collecting the reward later must not announce
        // the task again. The daily message in turn advances tasks that count completed daily
        // tasks.
        if (status == TaskStatusEnum.Completed && module is DailyTask or FishDailyOrderTask)
        {
            (module == DailyTask ? MSG_DAILY_TASK_COMPLETE : MSG_TASK_FISH_DAILY_ORDER_TASK_COMPLETE).Post(taskID);
        }
    }
}
