namespace Game.Modes.Manor;

/// <summary>A daily task of the manor. It pays a number of dice, or coins as a factor of the average output.</summary>
[TaskTable(TaskModuleEnum.ManorDailyTask, "task_manor_daily")]
public sealed class ManorDailyTaskTableData : TaskTableData
{
    private float _base;

    public DropResultItem Award => new(
        DropContentItemType.Currency,
        taskAwardType,
        taskAwardType == GameConstants.CURRENCY_TYPE_MANOR_COIN ? (long)(_base * ManorHelper.GetAverageArriveOutput()) : taskAwardCount);

    public override void Read(TableDatas.RowHandle row)
    {
        base.Read(row);
        (taskCondition_1, taskCondition_2) = (Number(row, "TaskCondition01"), Number(row, "TaskCondition02"));
        (taskTipsKey, _base) = (Text(row, "TaskDescription"), row.Float("Base"));
    }
}
