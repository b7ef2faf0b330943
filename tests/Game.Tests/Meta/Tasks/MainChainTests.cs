/*
 * Lets a simulated player go through the opening 16 minutes of a booted game and checks that the
 * main task chain does not stall. At each step the callback collects a finished task, measures the
 * wait and hands the current task to Pursue. Pursue covers what the player's habits leave out:
 * summoning and the on-hook award.
 */
using Economy;
using static Game.Meta.SummonSystemTableDatas;

namespace Game.Tests;

public sealed class MainChainTests
{
    private const int PlayedMinutes = 16;
    private const int LongestWaitSeconds = 2 * 60;

    [Fact]
    public void ANewPlayerWhoFollowsTheChainIsNeverHeldUpByIt()
    {
        using var game = TestGame.Boot();
        var (tasks, waited, diary) = (TaskSystem.GetInstance(), 0, new Diary());

        diary.BeginVisit();
        new Playthrough(game.Host, diary).PlayUntil(PlayedMinutes, () =>
        {
            // Counts steps since the last award and is compared with seconds, so it relies on one
            // callback per second. Level tasks are exempt from the limit.
            waited = tasks.CollectMainTaskAward() ? 0 : waited + 1;
            var task = tasks.GetCurrentTaskTableData()!;
            Assert.True(waited < LongestWaitSeconds || task.taskType == TaskTypeEnum.PassSpecifiedLevel, tasks.GetCurrentTaskDesc());
            Pursue(task);
        });

        Assert.InRange(tasks.CurrentID_mainTask, 25, 60);
    }

    // Fighting, growing and feeding the hero are the simulated player's own habits.
    private static void Pursue(TaskTableData task)
    {
        if (TaskSystem.GetInstance().CurrentStatus_mainTask != TaskStatusEnum.Processing)
        {
            return;
        }

        if (AllTaskTableDatas.Find(task.taskType) is { Jump: SystemIds.Summon, JumpArgument: { } propType })
        {
            var summons = SummonSystem.GetInstance();
            var size = summons.IsFirstSummon(propType) ? SummonType.SummonTimes_35 : SummonType.SummonTimes_11;
            summons.Summon(propType, size, notifyUI: false);
        }
        else if (task.taskType == TaskTypeEnum.TimesOfGetOnHookAward)
        {
            OnHookSystem.GetInstance().CollectAllOnHookAward(default, _ => { });
        }
    }
}
