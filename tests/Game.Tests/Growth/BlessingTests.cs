/*
 * Checks the attack blessing through its screen and the system behind it: how long it lasts, how
 * it gains levels and what the automatic privilege counts. Gains are ratios to an attack read
 * before the blessing, so the hero's own strength cancels out. Saved and Blessings look the
 * singletons up on each use, which keeps them valid after a restart.
 */
namespace Game.Tests;

public sealed class BlessingTests : GrowthTest
{
    private const int Fist = 2;

    private static BlessingBuffSystem Blessings => SystemsManager.GetInstance().BlessingBuffSystem;

    private static RTSBlessingBuffItemData Saved => BlessingBuffProxy.GetInstance().GetBlessingBuffItemData(Fist);

    [Fact]
    public void TheFirstIsFreeLastsThroughARestartAndEndsDuringSleep()
    {
        var attack = Attack;
        Unlock(SystemIds.Blessings);
        Tap(nameof(UIBlessingBuffEntryView), "Blessing2/Free");
        // The free blessing is still running, so a second collect must be refused.
        Assert.False(Blessings.CollectBuff(Fist));
        Restart(0.2);
        Assert.Equal(1.3, (Attack / attack).ToDouble(), 3);

        Game.Play(1);
        Tap(nameof(UIBlessingBuffEntryView));
        // Twelve minutes away left the blessing in force; twelve more end it.
        Sleep(0.2);
        Assert.Equal((attack, 0), (Attack, AdProxy.GetInstance().AllPlayTimes));

        Game.WatchVideo("Blessing2/Watch");
        Game.Until(() => Game.IsShown("UpgradeText"));
        Assert.Equal("Mighty Fist Lv.2!", Game.TextOf("UpgradeText"));
        Assert.Equal(1.33, (Attack / attack).ToDouble(), 3);
        Assert.Equal(1, AdProxy.GetInstance().AllPlayTimes);
    }

    [Theory]
    [InlineData(1, 45, 3, 5, 1)]
    [InlineData(19, 195, 20, 5, 1)]
    [InlineData(20, 5, 20, 5, 0)]
    public void ACollectPassesSeveralLevelsAndStopsAtTheLast(int level, int exp, int newLevel, int newExp, int announcements)
    {
        var heard = new List<int>();
        MSG_BLESSING_UP_GRADE.Listen(SingletonManager.UserScope, (_, reached) => heard.Add(reached));
        (Saved.BuffLv, Saved.BuffExp) = (level, exp);

        Assert.True(Blessings.CollectBuff(Fist));
        // Level 20 is the last: the collect still succeeds, but level and experience stay put.
        Assert.Equal((newLevel, newExp), (Saved.BuffLv, Saved.BuffExp));
        Assert.Equal(Enumerable.Repeat(newLevel, announcements), heard);
    }

    [Fact]
    public void ThePrivilegeRenewsEverythingOnceAndCountsTheVideosSpared()
    {
        MSG_GLOBAL_BUFF_CHANGED.Post(GlobalBuffType.AutoBlessing, GlobalBuffStatusType.AfterAdd);
        MSG_GLOBAL_BUFF_CHANGED.Post(GlobalBuffType.AutoBlessing, GlobalBuffStatusType.BeforeRemove);
        // Neither message may count a video by itself. The 6 seen later build up over the sleep
        // and the restart, with no video played by the test.
        Assert.Equal(0, AdProxy.GetInstance().AllPlayTimes);
        Sleep(1);
        Restart(5);

        Assert.Equal(6, AdProxy.GetInstance().AllPlayTimes);
        Assert.All(Blessings.GetBlessingBuffStatus(BlessingBuffSystem.AllTypes).Values, status => Assert.True(status.InForce));
    }
}
