namespace Game.Meta;

[TaskTable(TaskModuleEnum.SevenDaysTask, "task_7days")]
public sealed class SevenDaysTaskTableData : TaskTableData
{
    /// <summary>The day, from 1, on which the task appears.</summary>
    public int days { get; private set; }

    public override void Read(TableDatas.RowHandle row)
    {
        base.Read(row);
        days = row.Int("Days");
    }
}
