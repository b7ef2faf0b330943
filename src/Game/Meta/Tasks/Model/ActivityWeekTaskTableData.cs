/*
 * Reads the common columns through the base class, then the activity's id and its drop.
 */
namespace Game.Meta;

/// <summary>A task of one of the weekly activities.</summary>
[TaskTable(TaskModuleEnum.ActivityWeekTask, "task_activityweek")]
public sealed class ActivityWeekTaskTableData : TaskTableData
{
    public string activityId { get; private set; } = "";

    public int dropId => awardDropID;

    public override void Read(TableDatas.RowHandle row)
    {
        base.Read(row);
        activityId = Text(row, "ActivityID");
        // Has to follow the base read only by convention, as that leaves awardDropID alone.
        awardDropID = row.Int("DropID");
    }
}
