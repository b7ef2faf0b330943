/*
 * Holds the saved task data and moves the main chain's current id, which is stored before the
 * messages go out so that their listeners already read the new task.
 */
namespace Game.Meta;

/// <summary>Owns the saved tasks; <see cref="AllTaskProxy"/> has the operations on them.</summary>
public sealed class TaskProxy : ArchiveStore<TaskProxy, RTSTaskData>
{
    public const int DefaultMainTaskID = 1;

    public void ModifyMainTask(int taskID)
    {
        // Ids start at 1; zero or less leaves the current task alone.
        if (taskID <= 0)
        {
            return;
        }

        Data.MainTaskID = taskID;
        MSG_MAIN_TASK_ENTER.Post(taskID);
        SystemManagement.Report(SystemConditionType.TASK_START, taskID);
        MSG_TUTORIAL_TRIGGER.Post(Tutorial.Trigger.MISSION_START, taskID, 0);
    }

    public override void OnFinished()
    {
        if (Data.MainTaskID == 0)
        {
            Data.MainTaskID = DefaultMainTaskID;
        }
    }
}
