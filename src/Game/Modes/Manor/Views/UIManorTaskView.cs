namespace Game.Modes.Manor;

/// <summary>The tasks of the period's chains, and those of the day.</summary>
public sealed class UIManorTaskView : UIBaseView<UIManorTaskComponents>
{
    public override UIModel? CreateSample()
    {
        ManorSample.Square(ManorItemLogicType.StartingPoint);
        return null;
    }

    protected override void OnLoadedFunction() => Ui.Tabs.Changed.Add(_ =>
    {
        RefreshLocalizationFunction();
        Ui.List.Present();
    });

    protected override void OnOpenFunction() => MSG_TASK_MODULE_REFRESH.Listen(OpenScope, _ => RefreshLocalizationFunction());

    protected override void RefreshLocalizationFunction()
    {
        var tasks = Ui.Tabs.Selected > 0 ? ManorTaskSystem.DailyTasks : ManorTaskSystem.CurrentTasks;
        Ui.List.ShowInOrder([.. tasks.OrderBy(TaskRow.Rank)], ShowTask, Collect);
        Ui.ChainDot.ActiveValue = AllTaskProxy.GetInstance().HasCompleted(TaskModuleEnum.ManorTask);
        Ui.DailyDot.ActiveValue = AllTaskProxy.GetInstance().HasCompleted(TaskModuleEnum.ManorDailyTask);
    }

    private static void ShowTask(TaskRow row, TaskTableData task)
    {
        row.Show(task);
        if (task is ManorDailyTaskTableData daily)
        {
            row.Reward.Show(daily.Award);
        }
    }

    private void Collect(TaskRow row)
    {
        if (ManorTaskSystem.Collect(row.Task) is { } reward)
        {
            UICommonTools.ShowRewards(reward);
            RefreshLocalizationFunction();
        }
    }
}
