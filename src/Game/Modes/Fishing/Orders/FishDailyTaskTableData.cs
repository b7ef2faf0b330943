namespace Game.Modes.Fishing;

/// <summary>A daily fish order.</summary>
[TaskTable(TaskModuleEnum.FishDailyOrderTask, "task_fishgorder")]
public sealed class FishDailyTaskTableData : TaskTableData
{
    public string taskTitleKey { get; private set; } = "";

    public int taskStarCount_quality { get; private set; }

    public int taskRandomWeight { get; private set; }

    public override void Read(TableDatas.RowHandle row)
    {
        base.Read(row);
        taskTipsKey = Text(row, "TaskTipsKey1");
        taskTitleKey = Text(row, "TaskTitleKey");
        taskStarCount_quality = Number(row, "TaskStar");
        taskRandomWeight = Number(row, "WareWeights");
    }
}
