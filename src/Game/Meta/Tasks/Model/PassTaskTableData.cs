namespace Game.Meta;

/// <summary>A task of the season pass.</summary>
[TaskTable(TaskModuleEnum.BattlePassTask, "task_battlepass")]
public sealed class PassTaskTableData : TaskTableData
{
    /// <summary>1 marks a task that only a paid pass may collect.</summary>
    public int type { get; private set; }

    public int exclusive { get; private set; }

    public int exp { get; private set; }

    public int systemId { get; private set; }

    public override void Read(TableDatas.RowHandle row)
    {
        base.Read(row);
        type = Number(row, "TaskLimitation");
        exclusive = Number(row, "MutuallyExclusive");
        exp = Number(row, "ExpAward");
        systemId = Number(row, "Systemopen");
    }
}
