/*
 * Adds to the common task fields the chain and the place in it, by which ManorTaskSystem groups
 * and sorts the tasks.
 */
namespace Game.Modes.Manor;

/// <summary>A task of one of the manor's chains.</summary>
[TaskTable(TaskModuleEnum.ManorTask, "task_manor")]
public sealed class ManorTaskTableData : TaskTableData
{
    public int taskChain { get; private set; }

    public int taskOrder { get; private set; }

    public override void Read(TableDatas.RowHandle row)
    {
        // Has to come first, so that the manor's own columns below have the last word.
        base.Read(row);
        (taskType, taskTipsKey) = ((TaskTypeEnum)Number(row, "ManorTaskType"), Text(row, "TaskDescription"));
        (taskCondition_1, taskCondition_2) = (Number(row, "TaskCondition01"), Number(row, "TaskCondition02"));
        (taskCondition_3, awardDropID) = (Number(row, "TaskPower"), Number(row, "RewardDropID"));
        (taskChain, taskOrder) = (Number(row, "TaskChain"), Number(row, "TaskOrder"));
    }
}
