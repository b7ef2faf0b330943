/*
 * Plays the rookie pass and the fishing pass through claiming, buying and expiring, and checks the
 * texts and sums that their screens show. Tests that need a running game boot one, while those
 * that only read tables and texts use the light one; each disposes of its own. Complete sets tasks
 * to Completed without playing them, after which the passes hand out rewards. Red points and
 * counts are read only after a little more than a second of play.
 */
using Game.Modes.Fishing;

namespace Game.Tests;

public sealed class GuidePassTests
{
    private static FishNewPassSystem Fishing => FishNewPassSystem.GetInstance();

    [Fact]
    public void APaidRungOfTheRookiePassWaitsForThePurchase()
    {
        using var game = TestGame.Boot();
        var rookie = NewPassSystem.GetInstance();
        var rungs = rookie.Tasks.Take(2).ToList();
        Complete(rungs);

        // OnGetReward claims as it answers, and null means that nothing was handed over. The first
        // rung pays at once and the second waits. After the purchase the answers are reversed,
        // because the first has been collected by then.
        Assert.Equal([true, false], rungs.Select(rung => rookie.OnGetReward(rung.taskID) != null));
        game.Play(1.1);
        // Both rungs count as complete, but the one left can't be claimed yet, so there is no red
        // point.
        Assert.Equal((2, false), (rookie.CompleteCount, rookie.HasRedpoint));

        // The product of another pass must not unlock this one.
        rookie.OnGetVipSuccess(Fishing.AppleShopId);
        Assert.False(rookie.IsVip);
        rookie.OnGetVipSuccess(rookie.AppleShopId);
        game.Play(1.1);
        Assert.True(rookie.HasRedpoint);
        Assert.Equal([false, true], rungs.Select(rung => rookie.OnGetReward(rung.taskID) != null));
    }

    [Fact]
    public void ATapOnThePictureOfAPrizeCollectsItAndOneOnASurpriseForSaleSaysWhatIsInIt()
    {
        using var game = TestGame.Boot();
        ActivitySystem.GetInstance().StartNow(ActivityIds.GuidePass);
        var rung = NewPassSystem.GetInstance().Tasks.First();
        Complete([rung]);
        UIManager.GetInstance().Open<UINewPassView>();
        game.Play(1);

        game.Tap($"Rung{rung.taskID}/Reward");

        Assert.Equal(TaskStatusEnum.Collected, AllTaskProxy.GetInstance().GetTaskStatus(rung.taskModuleEnum, rung.taskID));
        game.Play(1);
        UIManager.GetInstance().Open<UIGuidePassBuyView>(new UIGuidePassBuyModel(NewPassSystem.GetInstance(), UINewPassView.Texts));
        game.Play(1);
        // A card without an item stands for a surprise, and a tap on it has to explain in words
        // what may be inside.
        game.Host.Tap(game.Host.Require<ItemCards>("UIGuidePassBuyView/Goods").Cards.First(card => card.Root.Item is null).Root);
        game.Play(0.5);
        Assert.Contains("summons of gear", game.TextOf("UITipsBubbleView/Description"));
    }

    [Fact]
    public void TheRookiePassClosesWithItsActivityAndTakesTheTillAlong()
    {
        using var game = TestGame.Boot();
        var activity = ActivitySystem.GetInstance().StartNow(ActivityIds.GuidePass);
        UIManager.GetInstance().Open<UINewPassView>();
        game.Play(1);
        game.TapInTurn("Offer", "Buy");
        Assert.True(game.IsShown(nameof(UITillView)));

        // One second more than the activity has left, so that it is surely over when the game
        // plays on.
        game.Skip(TimeSpan.FromSeconds(activity.LeftTime + 1));
        game.Play(2);

        Assert.False(game.IsShown(nameof(UINewPassView)) || game.IsShown(nameof(UITillView)));
    }

    [Fact]
    public void TheFishingPassStartsOverUnboughtWithEveryPeriod()
    {
        using var game = TestGame.Boot();
        Assert.Equal(0, Fishing.LeftTime);
        game.Unlock(SystemIds.Fishing, SystemIds.FishingPass);
        // A period lasts 28 days, and up to one of them may have passed when the pass is unlocked.
        Assert.InRange(Fishing.LeftTime, 27 * TimeHelper.SecondsPerDay, 28 * TimeHelper.SecondsPerDay);
        Fishing.OnGetVipSuccess(Fishing.AppleShopId);
        Complete(Fishing.Tasks);
        Fishing.AutoDisplay();
        game.Play(1.1);
        Assert.Equal((true, 14, true), (Fishing.HasRedpoint, Fishing.CompleteCount, game.IsShown(nameof(UIFishNewPassView))));

        // Sixty days are two whole periods of 28 and four days more, which leaves between 23 and
        // 24 days of the third.
        game.Restart(away: TimeSpan.FromDays(60));

        Assert.Equal((false, 0, true), (Fishing.IsVip, Fishing.CompleteCount, Fishing.Data.AutoDisplay));
        Assert.InRange(Fishing.LeftTime, 23 * TimeHelper.SecondsPerDay, 24 * TimeHelper.SecondsPerDay);

        // Bought once more, the pass has to stay bought while the game plays on: the change of
        // period may reset it only once.
        Fishing.OnGetVipSuccess(Fishing.AppleShopId);
        game.Play(3);
        Assert.True(Fishing.IsVip);
    }

    [Theory]
    [InlineData(TaskModuleEnum.NewPassTask)]
    [InlineData(TaskModuleEnum.FishNewPassTask)]
    [InlineData(TaskModuleEnum.BattlePassTask)]
    public void EveryPassTaskSaysWholly_WhatToDo(TaskModuleEnum module)
    {
        using var game = TestGame.Light();

        var texts = TaskSystem.GetInstance().data.Of(module)
            .Select(task => TaskSystem.GetInstance().TaskCheckFunction.GetDesc(task.taskID, module)).ToList();

        // Assert.All passes on an empty list, so this makes sure that there are texts to look at.
        Assert.NotEmpty(texts);
        // A brace left in the text would be a placeholder that nobody has filled in.
        Assert.All(texts, text => Assert.DoesNotContain("{", text));
    }

    [Fact]
    public void ThePurchaseSumsUpWhatThePaidRungsGive()
    {
        using var game = TestGame.Light();

        var sums = new UIGuidePassBuyModel(NewPassSystem.GetInstance(), UINewPassView.Texts).SumUp();

        // The order is compared as well. Prizes of one kind with different numbers keep lines of
        // their own, as the three of SummonedProps show.
        Assert.Equal(
            [
                (1001, 1200, ""),
                (PassPrize.SummonedProps, 10, "x1"),
                (PassPrize.SummonedProps, 35, "x3"),
                (PassPrize.Drop, 1500047, ""),
                (PassPrize.SummonedProps, 105, "x1"),
            ],
            sums.Select(sum => (sum.Prize.Kind, sum.Prize.Num, sum.Count)));
    }

    /// <summary>
    /// Module and id both come from the task itself, so the helper serves the rookie pass and the
    /// fishing pass alike.
    /// </summary>
    private static void Complete(IEnumerable<TaskTableData> tasks)
    {
        foreach (var task in tasks)
        {
            AllTaskProxy.GetInstance().ExchangeTaskStatus(task.taskModuleEnum, task.taskID, TaskStatusEnum.Completed);
        }
    }
}
