/*
 * Reads the tasks of both guide passes, whose tables share their columns, and turns the reward
 * columns into a PassPrize. The base class reads the common columns first.
 */
namespace Game.Meta;

/// <summary>A task of the guide pass or of the fishing guide pass.</summary>
[TaskTable(TaskModuleEnum.NewPassTask, "task_guide")]
[TaskTable(TaskModuleEnum.FishNewPassTask, "task_fishguide")]
public sealed class NewPassTaskTableData : TaskTableData
{
    private const int PaidType = 2;

    public int type { get; private set; }

    public int[] param1 { get; private set; } = [];

    public int[] param2 { get; private set; } = [];

    public int[] weight { get; private set; } = [];

    public string tips1 { get; private set; } = "";

    public string tips2 { get; private set; } = "";

    /// <summary>Only a paid pass may collect the reward.</summary>
    public bool IsPaid => type == PaidType;

    /// <summary>
    /// Built anew on each access from the fields that Read has filled.
    /// </summary>
    public PassPrize Prize => new(taskAwardType, taskAwardCount, param1) { Tips = (tips1, tips2) };

    public override void Read(TableDatas.RowHandle row)
    {
        base.Read(row);
        type = Number(row, "TaskLimitation");
        // A missing column gives an empty array, while "3,,5" gives 3 and 5, as empty pieces are
        // dropped.
        param1 = Numbers(row, "Parameter1");
        param2 = Numbers(row, "Parameter2");
        weight = Numbers(row, "Weight");
        tips1 = Text(row, "TipsKey1");
        tips2 = Text(row, "TipsKey2");
    }
}
