using static Game.Meta.TaskModuleEnum;

namespace Game.Meta;

/// <summary>A row of a task table. A module with further columns derives from it and overrides <see cref="Read"/>.</summary>
[TaskTable(MainTask, "task")]
[TaskTable(DailyTask, "task_daily")]
[TaskTable(GrowthJournal, "task_growthperiod")]
[TaskTable(FishPondUnlockedTask, "task_fishground")]
[TaskTable(FishTackleTask, "task_fishtackle")]
public class TaskTableData : TaskBaseTableData
{
    /// <summary>The award type that makes <see cref="taskAwardCount"/> a drop id; any other is a currency.</summary>
    public const int DropAward = 997;

    public int taskAwardType { get; protected set; }

    public int taskAwardCount { get; protected set; }

    public TaskPickUpType taskPickUpType { get; protected set; }

    public int adID { get; protected set; }

    public TaskUnlockType taskUnlockType { get; protected set; }

    public int taskUnlockAimParameter { get; protected set; }

    public int sortNum { get; protected set; }

    /// <summary>The reward of an event's daily task, which the event grants itself.</summary>
    public int awardDropID { get; protected set; }

    /// <summary>Fills the fields from the columns that the table has.</summary>
    public virtual void Read(TableDatas.RowHandle row)
    {
        taskType = (TaskTypeEnum)Number(row, "TaskType");
        taskCondition_1 = Number(row, "TaskAimPara1");
        taskCondition_2 = Number(row, "TaskAimPara2");
        taskTipsKey = Text(row, "TaskTipsKey");
        taskAwardType = Number(row, "TaskAward");
        taskAwardCount = Number(row, "TaskAwardNum");
        taskPickUpType = row.Contains("PickUp") ? (TaskPickUpType)Number(row, "PickUp") : TaskPickUpType.Common;
        adID = Number(row, "AdsID");
        taskUnlockType = (TaskUnlockType)Number(row, "UnlockType");
        taskUnlockAimParameter = Number(row, "UnlockAimPara");
        sortNum = Number(row, "ToSort");
    }

    protected static string Text(TableDatas.RowHandle row, string column) => row.Contains(column) ? row.Text(column) : "";

    /// <summary>Reads 0 from a cell that is missing or no integer.</summary>
    protected static int Number(TableDatas.RowHandle row, string column) => CellParser.TryParse(Text(row, column), out int n) ? n : 0;

    /// <summary>Reads a list, dropping its empty pieces; a piece that is no integer throws.</summary>
    protected static int[] Numbers(TableDatas.RowHandle row, string column) =>
        [.. Text(row, column).Split([',', CellParser.ListDelimiter], StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)];
}
