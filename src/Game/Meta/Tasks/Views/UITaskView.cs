using static TaskStatusEnum;

/// <summary>The bar on the main screen with the current main task. A tap collects it, or leads to where it can be advanced.</summary>
public sealed class UITaskView : UIBaseView<UITaskComponents>
{
    private const float RefreshSeconds = 0.3f;
    private const float ClickSpaceTime = 0.5f;
    private const string PointAtRowEvent = "1";
    private const string PointAtButtonEvent = "3";

    private float _sinceRefresh;
    private float _sinceTap = ClickSpaceTime;
    private (int TaskID, TaskStatusEnum Status, float Share) _shown;

    /// <summary>The task on show has just been met.</summary>
    public Signal TaskCompleted { get; } = new();

    private static TaskSystem Tasks => TaskSystem.GetInstance();

    protected override void OnLoadedFunction()
    {
        Ui.Bar.Clicked.Add(OnTap);
        MSG_TUTORIAL_EVENT.Listen(ViewScope, (information, arguments) =>
            Ui.Hand.Active |= information == PointAtButtonEvent && arguments is ["maintask", ..]);
    }

    protected override void OnOpenFunction()
    {
        Tasks.CheckSingleTask(Tasks.CurrentID_mainTask, TaskModuleEnum.MainTask);
        MSG_MAIN_TASK_NOTIFY_REFRESH.Listen(OpenScope, (_, _) => Refresh());
        MSG_TASK_MODULE_REFRESH.Listen(OpenScope, _ => Refresh());
    }

    protected override void RefreshLocalizationFunction() => Draw(Present());

    protected override void UpdateFunction(float deltaTime)
    {
        _sinceTap += deltaTime;
        _sinceRefresh += deltaTime;
        if (_sinceRefresh >= RefreshSeconds)
        {
            _sinceRefresh = 0;
            Refresh();
        }
    }

    private static (int TaskID, TaskStatusEnum Status, float Share) Present() => (Tasks.CurrentID_mainTask, Tasks.CurrentStatus_mainTask,
        Tasks.TaskCheckFunction.GetShare(Tasks.CurrentID_mainTask, TaskModuleEnum.MainTask));

    private void Refresh()
    {
        var (before, now) = (_shown, Present());
        if (now == before)
        {
            return;
        }

        Draw(now);
        if (now.TaskID != before.TaskID)
        {
            Ui.Words.SlideIn();
        }
        else if (now.Status == Completed && before.Status == Processing)
        {
            Ui.Bar.Bump();
            TaskCompleted.Raise();
        }
    }

    private void Draw((int TaskID, TaskStatusEnum Status, float Share) state)
    {
        _shown = state;
        var task = state.Status == Collected ? null : Tasks.GetCurrentTaskTableData();
        var isReady = state.Status == Completed;
        Ui.Reward.Active = Ui.Title.Active = Ui.Progress.Active = task != null;
        Ui.Glow.Active = Ui.Redpoint.ActiveValue = isReady;
        if (task == null)
        {
            Ui.Text.Text = Localization.Format("主线无任务提示文字");
            return;
        }

        Ui.Title.Text = Localization.Format(isReady ? "任务标题文字102" : "任务标题文字101", task.taskID);
        Ui.Text.Text = Tasks.GetCurrentTaskDesc();
        Ui.Progress.Value = isReady ? 1 : state.Share;
        Ui.Icon.Show(CurrencyHelper.GetCurrencyIconName(task.taskAwardType));
        Ui.Amount.Text = $"{task.taskAwardCount}";
    }

    private void OnTap()
    {
        if (_sinceTap < ClickSpaceTime)
        {
            return;
        }

        _sinceTap = 0;
        Ui.Hand.Active = false;
        Tasks.FlyingStarPosition_mainTaskAward = Ui.Icon.Position;
        Tasks.CheckSingleTask(Tasks.CurrentID_mainTask, TaskModuleEnum.MainTask);
        if (!Tasks.CollectMainTaskAward() && Tasks.CurrentStatus_mainTask == Processing && Tasks.GetCurrentTaskTableData() is { } task)
        {
            ShowTheWay(task);
        }
    }

    private static void ShowTheWay(TaskTableData task)
    {
        if (TaskJumps.Exists(task))
        {
            TaskJumps.Jump(task);
        }
        else if (task.taskType == TaskTypeEnum.IntensifyAttribute)
        {
            MSG_TUTORIAL_EVENT.Post(PointAtRowEvent, [$"{task.taskCondition_1}", $"{task.taskCondition_2}"]);
        }
        else
        {
            UICommonTools.ShowTips("task_keep_stomping");
        }
    }
}
