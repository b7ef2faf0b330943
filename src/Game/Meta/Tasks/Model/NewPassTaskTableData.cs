namespace Game.Meta;

/// <summary>A task of the guide pass or of the fishing guide pass.</summary>
[TaskTable(TaskModuleEnum.NewPassTask, "task_guide")]
[TaskTable(TaskModuleEnum.FishNewPassTask, "task_fishguide")]
public sealed class NewPassTaskTableData : TaskTableData
{
    /// <summary>2 marks a task that only a paid pass may collect.</summary>
    public int type { get; private set; }

    public int[] param1 { get; private set; } = [];

    public int[] param2 { get; private set; } = [];

    public int[] weight { get; private set; } = [];

    public string tips1 { get; private set; } = "";

    public string tips2 { get; private set; } = "";

    public override void Read(TableDatas.RowHandle row)
    {
        base.Read(row);
        type = Number(row, "TaskLimitation");
        param1 = Numbers(row, "Parameter1");
        param2 = Numbers(row, "Parameter2");
        weight = Numbers(row, "Weight");
        tips1 = Text(row, "TipsKey1");
        tips2 = Text(row, "TipsKey2");
    }
}
