/*
 * Draws one task as a bar and redraws it when its ID, status or share changes. Refresh, run by a
 * timer and by messages, compares a fresh Present() with _shown, and Draw stores the state that it
 * paints. Subclasses name the task and decide how it is collected and where an unfinished one
 * leads. A tap tries Collect first and falls back on ShowTheWay.
 */
using static Game.Meta.TaskStatusEnum;

namespace Game.Meta;

/// <summary>The bar with the current task of a chain. A tap collects it, or leads to where it can be advanced.</summary>
public abstract class TaskBarView(TaskModuleEnum module) : UIBaseView<UITaskComponents>
{
    private const float RefreshSeconds = 0.3f;
    private const float ClickSpaceTime = 0.5f;

    private float _sinceRefresh;
    /// <summary>
    /// Starts at the full span, so that the very first tap counts.
    /// </summary>
    private float _sinceTap = ClickSpaceTime;
    /// <summary>
    /// What the bar shows now. Only Draw writes it, so a change that was not drawn is still found
    /// by the next Refresh.
    /// </summary>
    private (int TaskID, TaskStatusEnum Status, float Share) _shown;

    protected abstract int TaskID { get; }

    private static TaskSystem Tasks => TaskSystem.GetInstance();

    private TaskStatusEnum Status => AllTaskProxy.GetInstance().GetTaskStatus(module, TaskID);

    /// <summary>False when the task is not completed.</summary>
    protected abstract bool Collect(Vector2 flyFrom);

    protected abstract void ShowTheWay(TaskTableData task);

    /// <summary>The task on show has just been met.</summary>
    protected virtual void OnTaskCompleted()
    {
    }

    protected override void OnLoadedFunction() => Ui.Bar.Clicked.Add(OnTap);

    protected override void OnOpenFunction()
    {
        Tasks.CheckSingleTask(TaskID, module);
        MSG_TASK_MODULE_REFRESH.Listen(OpenScope, _ => Refresh());

        // Whoever has the hero or the wings by now gets pieces or patterns for the task.
        MSG_ROLE_OBTAIN_ROLE.Listen(OpenScope, _ => ShowReward());
        MSG_WING_UNLOCK_WING.Listen(OpenScope, ShowReward);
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

    protected void Refresh()
    {
        // The old state must be read before Draw overwrites _shown, since the choice of animation
        // below compares the two.
        var (before, now) = (_shown, Present());
        if (now == before)
        {
            return;
        }

        Draw(now);
        // A new task only slides in, even if it arrives completed. Going from (7, Processing, 0.9)
        // to (7, Completed, 1) bumps the bar and calls OnTaskCompleted; going from task 7 to a
        // completed task 8 does not.
        if (now.TaskID != before.TaskID)
        {
            Ui.Words.SlideIn();
        }
        else if (now.Status == Completed && before.Status == Processing)
        {
            Ui.Bar.Bump();
            OnTaskCompleted();
        }
    }

    private (int TaskID, TaskStatusEnum Status, float Share) Present() =>
        (TaskID, Status, Tasks.TaskCheckFunction.GetShare(TaskID, module));

    private void Draw((int TaskID, TaskStatusEnum Status, float Share) state)
    {
        _shown = state;
        // A collected task is drawn like a missing one: a single line of text, with no title,
        // progress or reward.
        var task = state.Status == Collected ? null : Tasks.GetTaskTableData(TaskID, module);
        var isReady = state.Status == Completed;
        Ui.Reward.Active = Ui.Title.Active = Ui.Progress.Active = task != null;
        Ui.Glow.Active = Ui.Redpoint.ActiveValue = isReady;
        if (task == null)
        {
            Ui.Text.Text = Localization.Format("主线无任务提示文字");
            return;
        }

        Ui.Title.Text = Localization.Format(isReady ? "任务标题文字102" : "任务标题文字101", TaskID);
        Ui.Text.Text = Tasks.TaskCheckFunction.GetDesc(TaskID, module);
        Ui.Progress.Value = isReady ? 1 : state.Share;
        ShowReward();
    }

    // A drop is announced by the first thing in it.
    private void ShowReward()
    {
        if (Tasks.GetTaskTableData(TaskID, module) is not { } task)
        {
            return;
        }

        // For a drop, taskAwardCount holds the ID of the drop and not an amount, as
        // TaskRow.RewardsOf reads it, so the amount is hidden.
        var isDrop = task.taskAwardType == TaskTableData.DropAward;
        Ui.Prize.Active = isDrop;
        Ui.Icon.Active = Ui.Amount.Active = !isDrop;
        if (!isDrop)
        {
            Ui.Icon.Show(CurrencyHelper.GetCurrencyIconName(task.taskAwardType));
            Ui.Amount.Text = $"{task.taskAwardCount}";
        }
        else if (TaskRow.RewardOf(task) is { } prize)
        {
            Ui.Prize.Show(prize);
        }
    }

    private void OnTap()
    {
        // Taps within half a second of the last accepted one are dropped, and a dropped tap does
        // not restart the wait.
        if (_sinceTap < ClickSpaceTime)
        {
            return;
        }

        _sinceTap = 0;
        Ui.Hand.Active = false;
        Tasks.CheckSingleTask(TaskID, module);
        // The status is read after Collect has failed, so a completed task that could not be
        // collected does not send the player away.
        if (!Collect(Ui.Icon.Position) && Status == Processing && Tasks.GetTaskTableData(TaskID, module) is { } task)
        {
            ShowTheWay(task);
        }
    }
}
