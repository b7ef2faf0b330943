/*
 * Moves the main task, rewrites task counters and adds pass points. The main task lives both in
 * TaskProxy, as the current ID, and in AllTaskProxy, as an active task, so a jump has to update
 * the two together.
 */
using Game.Modes.Arena;
using static Game.Debug.CommandType;

namespace Game.Debug;

// Tasks and passes.
internal static class TaskCommands
{
    [Runs(向后跳主线任务)]
    private static void JumpMainTask(CommandRun run)
    {
        var (tasks, current) = (AllTaskProxy.GetInstance(), TaskSystem.GetInstance().CurrentID_mainTask);
        if (run.TryInt(0) is not { } wanted)
        {
            return;
        }

        var last = TaskSystem.GetInstance().data.Of(TaskModuleEnum.MainTask).Max(task => task.taskID);
        // With current 10 and last 50, a wanted 3 becomes 10 and 80 becomes 50. The inner Min
        // matters when current lies beyond last, since Clamp throws if its lower bound exceeds the
        // upper.
        var target = Math.Clamp(wanted, Math.Min(current, last), last);
        // The old task is deactivated under its own ID before the current ID changes, and only
        // then is the target activated.
        tasks.DeactivateTask(TaskModuleEnum.MainTask, current);
        TaskProxy.GetInstance().ModifyMainTask(target);
        tasks.ActivateTask(TaskModuleEnum.MainTask, target);
    }

    [Runs(修改任务进度数值)]
    private static void ModifyTaskNum(CommandRun run)
    {
        var (type, condition, amount) = ((TaskTypeEnum)run.Int(0), run.Int(1), run.Int(2));
        // A condition below 1 means none, so the amount goes to the overload that takes the type
        // alone.
        if (condition < 1)
        {
            AllTaskProxy.GetInstance().ExchangeTaskStorageData(type, amount);
            return;
        }

        AllTaskProxy.GetInstance().ExchangeTaskStorageData(type, condition, amount);
    }

    /// <summary>
    /// Only 1 turns the switch on; any other number turns it off.
    /// </summary>
    [Runs(任务全完成)]
    private static void SwitchAllTaskCompleteStatus(CommandRun run) =>
        TaskSystem.GetInstance().TaskCheckFunction.Task_GM = run.Int(0) == 1;

    [Runs(增加通行证积分)]
    private static void AddPassScore(CommandRun run)
    {
        PassSystem.Main.GetPassScoreByGM(run.Int(0));
        GalaPassSystem.GetInstance().GetPassScoreByGM(run.Int(0));
    }

    [Runs(卡组)]
    private static void OpenPass(CommandRun run) => UIManager.GetInstance().Open<UILatestPassView>();

    [Runs(竞技场增加pass分数)]
    private static void AddArenaPassPoint(CommandRun run) => ArenaProxy.AddPassPoint(won: true);
}
