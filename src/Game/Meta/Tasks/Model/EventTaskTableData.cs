namespace Game.Meta;

/// <summary>A daily task of a purchase event; its reward is always a drop.</summary>
[TaskTable(TaskModuleEnum.MonsterStompDailyTask, "purchase_event_task")]
[TaskTable(TaskModuleEnum.RiReDailyTask, "spin_task")]
[TaskTable(TaskModuleEnum.PurchaseEventSheepDailyTask, "purchase_event_sheep_task")]
public sealed class EventTaskTableData : TaskTableData
{
    public override void Read(TableDatas.RowHandle row)
    {
        base.Read(row);
        taskTipsKey = Text(row, "Task_desc");
        awardDropID = row.Int("TaskAward");
        taskAwardType = 0;
    }
}
