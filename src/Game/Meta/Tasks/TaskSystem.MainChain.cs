/*
 * Keeps the player on one main task and moves to the next when its reward is collected.
 * CollectMainTaskAward pays and then calls RollNextTask, which swaps the stored record and tests
 * the new task at once. StartMainChain prepares this at start-up, and CheckNeedRoolNext repairs a
 * stuck position on the first cycle after it.
 */
using static Game.Meta.TaskModuleEnum;

namespace Game.Meta;

// The main chain: one task at a time, in the order of the ids.
public sealed partial class TaskSystem
{
    /// <summary>
    /// Cleared by StartMainChain, so the check runs once after each start.
    /// </summary>
    private bool _alreadyCheckRollNext;

    public int CurrentID_mainTask => TaskProxy.GetInstance().Data.MainTaskID;

    public TaskStatusEnum CurrentStatus_mainTask => Store.GetTaskStatus(MainTask, CurrentID_mainTask);

    public Vector2 FlyingStarPosition_mainTaskAward { get; set; }

    public TaskTableData? GetCurrentTaskTableData() => GetTaskTableData(CurrentID_mainTask, MainTask);

    public string GetCurrentTaskDesc() => TaskCheckFunction.GetDesc(CurrentID_mainTask, MainTask);

    public bool CollectMainTaskAward()
    {
        if (!Store.EnableCollectAward(MainTask, CurrentID_mainTask))
        {
            return false;
        }

        // Must come before RollNextTask, which changes the current id.
        BIEventHelper.SendMainTaskCollected(CurrentID_mainTask);
        Collect(CurrentID_mainTask, FlyingStarPosition_mainTaskAward, MainTask);
        RollNextTask();
        MSG_MAIN_TASK_NOTIFY_REFRESH.Post(CurrentID_mainTask, CurrentStatus_mainTask);
        return true;
    }

    /// <summary>Moves on to the next task; false at the end of the chain.</summary>
    public bool RollNextTask()
    {
        // Takes the first row with a higher id, so gaps do no harm: with rows 1, 2 and 4, task 2
        // leads to 4. This relies on the rows being in ascending order.
        if (data.Of(MainTask).FirstOrDefault(task => task.taskID > CurrentID_mainTask) is not { } next)
        {
            return false;
        }

        // The old record can go because AllTaskProxy reports a main task below the current id as
        // collected, provided its row exists.
        Store.DeactivateTask(MainTask, CurrentID_mainTask);
        TaskProxy.GetInstance().ModifyMainTask(next.taskID);
        Store.ActivateTask(MainTask, next.taskID);
        // The new task may be met already, for instance when it asks for a total reached earlier.
        CheckSingleTask(next.taskID, MainTask);
        return true;
    }

    private void StartMainChain()
    {
        _alreadyCheckRollNext = false;
        Store.ActivateTask(MainTask, CurrentID_mainTask);
        var unlocks = SystemManagement.GetInstance();
        // The chain runs in id order, so every task up to the current one has been started.
        unlocks.SetProgressSource(SystemConditionType.TASK_START, taskID => taskID <= CurrentID_mainTask);
        unlocks.SetProgressSource(SystemConditionType.TASK_COMPLETE, taskID =>
            Store.GetTaskStatus(MainTask, taskID) == TaskStatusEnum.Collected);
    }

    // A newer version may have lengthened a finished chain, or taken away the task that the player was on.
    private void CheckNeedRoolNext()
    {
        if (_alreadyCheckRollNext)
        {
            return;
        }

        _alreadyCheckRollNext = true;
        if ((CurrentStatus_mainTask == TaskStatusEnum.Collected || GetCurrentTaskTableData() == null) && RollNextTask())
        {
            MSG_MAIN_TASK_NOTIFY_REFRESH.Post(CurrentID_mainTask, CurrentStatus_mainTask);
        }
    }
}
