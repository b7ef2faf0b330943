/*
 * Holds one row of the fish order table: Read calls the base first, then copies the columns that
 * the draw and the two order screens use.
 */
namespace Game.Modes.Fishing;

/// <summary>A daily fish order.</summary>
[TaskTable(TaskModuleEnum.FishDailyOrderTask, "task_fishgorder")]
public sealed class FishDailyTaskTableData : TaskTableData
{
    public string taskTitleKey { get; private set; } = "";

    public int taskStarCount_quality { get; private set; }

    /// <summary>
    /// Orders with 0 or less are never drawn.
    /// </summary>
    public int taskRandomWeight { get; private set; }

    public TaskMsgPanel_DescType taskMsgPanel_descType { get; private set; }

    /// <summary>The sprite or the text key that stands for the order beside the water.</summary>
    public string taskMsgPanel_parameter { get; private set; } = "";

    public override void Read(TableDatas.RowHandle row)
    {
        base.Read(row);
        taskTipsKey = Text(row, "TaskTipsKey1");
        taskTitleKey = Text(row, "TaskTitleKey");
        taskStarCount_quality = Number(row, "TaskStar");
        taskRandomWeight = Number(row, "WareWeights");
        // The cast accepts any number; FishOrderPanel treats all but 1 as text.
        taskMsgPanel_descType = (TaskMsgPanel_DescType)Number(row, "PanelInFormationType");
        taskMsgPanel_parameter = Text(row, "PanelInFormationPara");
    }
}
