/*
 * Ties the common task bar to the run's chain: the task and its collection come from
 * ActivityThemeTaskSystem, whose refresh message redraws the bar when the chain moves on.
 */
namespace Game.Events.Fair;

/// <summary>The task bar of a theme's main screen.</summary>
public sealed class UIActivityThemeMain_TaskView() : TaskBarView(TaskModuleEnum.ActivityThemeTask)
{
    protected override int TaskID => ActivityThemeTaskSystem.CurrentTaskID;

    public override UIModel? CreateSample() => ThemeSamples.BeginRun();

    protected override void OnOpenFunction()
    {
        base.OnOpenFunction();
        MSG_TASK_ACTIVITY_THEME_NOTIFY_REFRESH.Listen(OpenScope, (_, _) => Refresh());
    }

    protected override bool Collect(Vector2 flyFrom) => ActivityThemeTaskSystem.CollectActivityThemeTaskAward(flyFrom);

    protected override void ShowTheWay(TaskTableData task)
    {
        // Only the learning task leads to a tab. The others get a tip, with a text of its own for
        // IntensifyAttribute.
        if (task.taskType == TaskTypeEnum.TheTimesOfLearnInActivityTheme)
        {
            UIActivityThemeMainView.Switch(ThemeTab.Learn);
            return;
        }

        UICommonTools.ShowTips(task.taskType == TaskTypeEnum.IntensifyAttribute ? "fair_task_grow" : "task_keep_stomping");
    }
}
