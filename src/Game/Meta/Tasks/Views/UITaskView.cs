namespace Game.Meta;

/// <summary>The bar on the main screen with the current main task.</summary>
public sealed class UITaskView() : TaskBarView(TaskModuleEnum.MainTask)
{
    private const string PointAtRowEvent = "1";
    private const string PointAtButtonEvent = "3";

    protected override int TaskID => TaskSystem.GetInstance().CurrentID_mainTask;

    protected override void OnLoadedFunction()
    {
        base.OnLoadedFunction();
        MSG_TUTORIAL_EVENT.Listen(ViewScope, (information, arguments) =>
            Ui.Hand.Active |= information == PointAtButtonEvent && arguments is ["maintask", ..]);
    }

    protected override void OnOpenFunction()
    {
        base.OnOpenFunction();
        MSG_MAIN_TASK_NOTIFY_REFRESH.Listen(OpenScope, (_, _) => Refresh());
    }

    protected override bool Collect(Vector2 flyFrom)
    {
        TaskSystem.GetInstance().FlyingStarPosition_mainTaskAward = flyFrom;
        return TaskSystem.GetInstance().CollectMainTaskAward();
    }

    protected override void ShowTheWay(TaskTableData task)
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
            UICommonTools.ShowTips(task.taskType == TaskTypeEnum.TimesOfCollectFlotageBoxAward ? "task_watch_sky" : "task_keep_stomping");
        }
    }
}
