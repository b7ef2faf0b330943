/*
 * Shows the period's task chains on the first tab and the day's tasks on the other, and collects
 * their awards. Each refresh fills both lists and both dots, whichever tab is open. It runs on a
 * tab change, on the task module's message and after collecting, so rows need not keep any state
 * of their own.
 */
using System.Text.RegularExpressions;
using static Game.Meta.TaskModuleEnum;

namespace Game.Modes.Manor;

/// <summary>The tasks of the period's chains, and those of the day.</summary>
public sealed class UIManorTaskView : UIBaseView<UIManorTaskComponents>
{
    /// <summary>
    /// A cell limit: of six possible awards the first four are shown.
    /// </summary>
    private const int MostAwards = 4;

    private static AllTaskProxy Store => AllTaskProxy.GetInstance();

    public override UIModel? CreateSample()
    {
        ManorSample.Square(ManorItemLogicType.StartingPoint);
        return null;
    }

    protected override void OnLoadedFunction() => Ui.Tabs.Changed.Add(_ =>
    {
        RefreshLocalizationFunction();
        // Comes after the refresh, which has by then switched the list on or off and filled it.
        Ui.List.Present();
    });

    protected override void OnOpenFunction() => MSG_TASK_MODULE_REFRESH.Listen(OpenScope, _ => RefreshLocalizationFunction());

    protected override void RefreshLocalizationFunction()
    {
        (Ui.Week.Active, Ui.List.Active) = (Ui.Tabs.Selected == 0, Ui.Tabs.Selected > 0);
        Ui.Chains.Show([.. ManorTaskSystem.Chains], ShowChain);
        // TaskRow.Rank sets the order, so a task can move when its status changes.
        Ui.List.ShowInOrder([.. ManorTaskSystem.DailyTasks.OrderBy(TaskRow.Rank)], ShowDailyTask, CollectDailyTask);
        Ui.ChainDot.ActiveValue = Store.HasCompleted(ManorTask);
        Ui.DailyDot.ActiveValue = Store.HasCompleted(ManorDailyTask);
    }

    private static void ShowDailyTask(TaskRow row, TaskTableData task)
    {
        row.Show(task);
        row.SetWords("庄园界面文字key26", "庄园界面文字key27");
        // The cast holds because only DailyTasks are shown through here; another kind of task
        // would throw.
        row.Reward.Show(((ManorDailyTaskTableData)task).Award);
    }

    /// <summary>
    /// A chain shows one task at a time, the one the task system names as current. That ID must be
    /// among the chain's tasks, or First throws.
    /// </summary>
    private void ShowChain(UIManorTaskComponents.Chain card, IGrouping<int, ManorTaskTableData> chain)
    {
        var taskID = ManorTaskSystem.GetCurrentTaskIDInSpecialChain(chain.Key);
        var (status, checks) = (Store.GetTaskStatus(ManorTask, taskID), TaskSystem.GetInstance().TaskCheckFunction);
        checks.GetProgress(taskID, ManorTask, out var progress);
        card.Root.Name = $"Task{taskID}";
        card.Title.Text = checks.GetDescOnPaper(taskID, ManorTask);

        // Most of the texts tell it themselves.
        card.Progress.Text = status == TaskStatusEnum.Processing && !Regex.IsMatch(card.Title.Text, @"\d/\d") ? progress : "";
        var awards = DropSystem.GetInstance().GetPossibleDrop(chain.First(task => task.taskID == taskID).awardDropID).Items;
        card.Awards.Show([.. awards.Take(MostAwards)], (cell, award) => cell.Root.Show(award));
        card.Collected.Active = status == TaskStatusEnum.Collected;
        // Stays visible while the task is still running, but rests until it is completed; once
        // collected, the mark replaces it.
        card.Collect.Active = !card.Collected.Active;
        card.Dot.ActiveValue = status == TaskStatusEnum.Completed;
        card.Collect.RestsFor(card.Dot.ActiveValue ? null : "rest_goal");
        // Replaces the handler, since after collecting the same card may stand for the chain's
        // next task.
        card.Collect.Clicked.Set(() => CollectChain(taskID));
    }

    private void CollectChain(int taskID)
    {
        // Null means that nothing was collected, so there is no reward to show and nothing to
        // redraw.
        if (ManorTaskSystem.CollectProgressAward(taskID) is { } reward)
        {
            UICommonTools.ShowRewards(reward);
            RefreshLocalizationFunction();
        }
    }

    private void CollectDailyTask(TaskRow row)
    {
        // The reward cell's position is passed before the refresh, which may reorder the rows.
        ManorTaskSystem.CollectManorDailyTaskAward(row.Task.taskID, row.Reward.Position);
        RefreshLocalizationFunction();
    }
}
