/*
 * Checks the rules of the endless and the assault dungeon directly on their proxies and helpers,
 * without screens. Each test gets its own light game and disposes of it afterwards. Within a test
 * the calls build on the progress kept in the proxies, so their order is part of what is tested.
 */
using Game.Modes.Dungeons;

namespace Game.Tests;

public sealed class DungeonRuleTests : IDisposable
{
    private readonly TestGame _game = TestGame.Light();

    private static EndlessDungeonProxy Endless => EndlessDungeonProxy.GetInstance();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void EachFirstClearDropIsHandedOutOnce()
    {
        var (first, second) = (EndlessDungeonProxy.Layers.GetItem(1).DropIDs, EndlessDungeonProxy.Layers.GetItem(2).DropIDs);
        // Seven waves earn the first drop, and the later, poorer run of five takes nothing away.
        // Twelve waves then add the layer's other two drops, and nine waves on layer 2 add its
        // first two.
        Endless.TryUpdateCompleted(1, 7);
        Endless.TryUpdateCompleted(1, 5);
        Assert.Equal([first[0]], Endless.TryGetFirstReward());
        Assert.False(Endless.CanReceive());

        Endless.TryUpdateCompleted(1, 12);
        Endless.TryUpdateCompleted(2, 9);

        Assert.Equal([first[1], first[2], second[0], second[1]], Endless.TryGetFirstReward());
        Assert.Empty(Endless.TryGetFirstReward());
    }

    [Fact]
    public void EachWavePaysOnceADay()
    {
        (int Layer, int Waves)[] runs = [(3, 5), (3, 4), (3, 8), (3, 12), (3, 12), (4, 3)];
        // Only waves beyond the day's best on a layer pay. On layer 3 the best goes from 5 to 8 to
        // 12, paying 5, 3 and 4, while repeats pay 0; layer 4 counts from its own start.
        Assert.Equal([5, 0, 3, 4, 0, 3], runs.Select(run => Endless.TryGetDailyReward(run.Layer, run.Waves).Count));

        // Makes the record a day old. Layer 4 then pays for two waves again, although three were
        // paid before.
        Endless.Data.DayStamp--;

        Assert.Equal(2, Endless.TryGetDailyReward(4, 2).Count);
    }

    /// <summary>
    /// The first two numbers are the last cleared layer and the wave reached since, with -1 for
    /// none. So (2, 5) shows layer 3, wave 5, but (2, -1) shows layer 2 with all 12 waves.
    /// </summary>
    [Theory]
    [InlineData(-1, -1, 1, 0)]
    [InlineData(-1, 6, 1, 6)]
    [InlineData(2, 5, 3, 5)]
    [InlineData(2, -1, 2, 12)]
    public void ProgressIsNamedByTheLayerLastFoughtIn(int layer, int wave, int shownLayer, int shownWave)
    {
        Assert.Equal(shownLayer, EndlessDungeonHelper.TranslateCompletedLayerToShow(layer, wave));
        Assert.Equal(shownWave, EndlessDungeonHelper.TranslateCompletedWaveToShow(layer, wave));
    }

    [Fact]
    public void TheShopKeepsItsStockUntilItsPeriodIsOver()
    {
        EndlessDungeonShopSystem.GetSlotGoods()[1].RemainingTimes = 0;
        Assert.Equal(0, EndlessDungeonShopSystem.GetSlotGoods()[1].RemainingTimes);

        // Moves the last refresh back by just the time that was left, so the period is over now.
        EndlessDungeonShopProxy.GetInstance().Data.LastRefreshTimeStamp -= EndlessDungeonShopSystem.SecondsLeft;

        Assert.True(EndlessDungeonShopSystem.GetSlotGoods()[1].RemainingTimes > 0);
    }

    [Theory]
    [InlineData(1, 6)]
    [InlineData(9, 4)]
    public void APickForTheRingsQualitySaysWhenTheTeamAlreadyMakesTheFinest(int teamSize, int useful)
    {
        const int Quality = 21;
        var run = AssaultDungeonProxy.GetInstance();
        run.UIRoleIDs.AddRange(Enumerable.Range(100, teamSize));
        run.SaveToRts();
        run.StartDungeon(isQuicklyFarm: false);

        // Runs one pick further than is useful. Six picks help a team of one and four a team of
        // nine; the next must neither promise nor bring a better ring. The promise is read before
        // the pick is added.
        for (var pick = 0; pick <= useful; pick++)
        {
            var (promise, before) = (UIAssaultDungeonHelper.GetAttributeDesc(new RTSEntry { ID = Quality }, pick), RingQuality());
            run.AddHavedEntry(Quality, buffValue: 0, ringValue: 0);
            Assert.Equal((pick < useful, pick < useful), (promise == "Ring quality +1", RingQuality() > before));
        }

        int RingQuality() => UIAssaultDungeonHelper.GetRingQualityWithRoleCount(run.GetQualityEntryID());
    }

    [Fact]
    public void APickIsHeldUntilItIsDroppedOrItsStepIsDone()
    {
        var run = AssaultDungeonProxy.GetInstance();
        run.SetLevel(1);
        run.StartDungeon(isQuicklyFarm: false);
        Pick(0);
        run.AddCompletedProgress();
        Pick(2);
        Assert.Equal((2, 3), (run.GetHavedEntriesCount(), run.Data.Tags[2].DistinctBy(tag => tag.ID).Count()));

        // Drops only the pick of the unfinished second step. The first step is completed, so its
        // entry and its index 0 remain.
        run.TryRemoveTempSeleted();
        run.RefreshCurrentTags(isAd: true);

        Assert.Equal((1, null, 0, true), (run.GetHavedEntriesCount(), run.Picked, run.GetProgressStatus(1), run.IsPlayedAd()));

        void Pick(int index)
        {
            run.AddHavedEntry(11, buffValue: 0, ringValue: 0.01f);
            run.SetProgressStatus(run.CurrentStep, isSelected: true, index);
        }
    }
}
