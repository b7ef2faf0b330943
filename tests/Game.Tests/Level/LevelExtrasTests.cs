/*
 * Checks what surrounds a fight on the main line: double speed, attack buffs, floating boxes, the
 * defeat window and the level records. Each test plays or skips game time through the LevelTest
 * base and reads the singletons or the screen afterwards. Restarts in between show which state
 * outlives a session.
 */
using static GameConstants;

public sealed class LevelExtrasTests : LevelTest
{
    private static DoubleSpeedCombatSystem Speed => DoubleSpeedCombatSystem.GetInstance();

    [Fact]
    public void DoubleSpeedOutlastsARestartYieldsToShowsAndEndsOnTime()
    {
        Assert.True(Speed.EnableAdvertiseDouble());
        int duration = Speed.EffectiveDuration;
        Game.Play(1);

        // One second is played and the absence takes duration - 100, so about 99 seconds of double
        // speed are left. Skipping 100 more further down is therefore sure to pass the end.
        Game.Restart(away: TimeSpan.FromSeconds(duration - 100));
        Assert.Equal(DoubleTimeScale, Time.Scale);

        Speed.AddAnnihilationScale();
        Assert.Equal(1, Time.Scale);
        Speed.RemoveAnnihilationScale();
        int changes = 0;
        MSG_DOUBLE_SPEED_COMBAT_ENTER.Listen(SingletonManager.GameScope, () => changes++);
        // The effect outranks double speed while it lasts. Its start and its end together account
        // for the two messages counted below.
        Speed.AddEffectScale(0, null, 1);
        Assert.Equal(0.05f, Time.Scale);
        Game.Play(2);
        Assert.Equal((DoubleTimeScale, 2), (Time.Scale, changes));

        var left = Record<int>((scope, add) => MSG_DOUBLE_SPEED_COMBAT_TIMER.Listen(scope, seconds => add(seconds)));
        Game.Skip(TimeSpan.FromSeconds(100));
        Assert.Equal((1, 0), (Time.Scale, left[^1]));
    }

    [Fact]
    public void DropBuffsAddUpAndEndOneByOne()
    {
        OperationData plain = Attack;
        var buff = new DropResultItem(DropContentItemType.Buff, 1, 1);
        MSG_EPISODE_PAUSE.Post(true);

        DropSystem.GetInstance().DropItem(buff, CurrencyObtainPass.GM);
        Game.Play(100);
        DropSystem.GetInstance().DropItem(buff, CurrencyObtainPass.GM);
        // Each buff adds half of the plain attack: 1 + 0.5 + 0.5 = 2, where multiplying would give
        // 2.25. The first ends between 100 and 200 seconds after its drop, which leaves 1.5, and
        // the second ends the same way 100 seconds later.
        Assert.Equal(2, (Attack / plain).ToFloat(), 2);
        Game.Play(100);
        Assert.Equal(1.5, (Attack / plain).ToFloat(), 2);
        Game.Play(100);
        Assert.Equal(plain, Attack);
    }

    [Fact]
    public void BoxesAreCountedWhenClaimedAndStopAtTheDailyLimit()
    {
        FloatageSystem boxes = FloatageSystem.GetInstance();
        MSG_EPISODE_PAUSE.Post(true);
        SystemManagement.Report(SystemConditionType.LEVEL_COMPLETE, First + 24);
        UIFloatageElement box = UIManager.GetInstance().GetPanelView<UIFloatageView>().Ui.Box;
        // One short of the daily limit, so a single claim exhausts it. The first box is left to go
        // away unclaimed and must not use up that last place.
        boxes.Data.RewardCount = BaseConfig.Int(32) - 1;

        Game.Until(() => box.IsPresent, "a box", 200);
        Game.Until(() => !box.IsPresent, "the box to leave");
        Game.Until(() => box.IsPresent, "another box", 200);
        Assert.Equal(0, boxes.GetHistoryCount());
        Game.Play(1.5);
        Game.Tap("UIFloatageView/Box");
        Assert.Equal((1, false), (boxes.GetHistoryCount(), boxes.HaveCount()));
        Assert.False(Game.Host.RunUntil(() => box.IsPresent, 200));

        Game.Skip(TimeSpan.FromDays(1));
        Game.Until(() => box.IsPresent, "a box on the next day", 200);
    }

    [Fact]
    public void TheDefeatWindowNamesWhatWasLeftOfTheBossAndCanOnlyBeClosedOnceRead()
    {
        FightIn(Helper.CurrentRealAreaCount);
        MonsterSprite boss = Units.GetMonsters().Single(unit => unit.IsBoss);
        // Set before the hero falls, because the verdict reports the share of health the boss has
        // left at the defeat.
        boss.Hp = boss.HpMax * (OperationData)0.18f;

        FellHero();
        Game.Until(() => Game.IsShown("UIChallengeFailedView"));
        Button close = UIManager.GetInstance().GetPanelView<UIChallengeFailedView>().Ui.Frame.CloseButton;

        Assert.Contains("18%", Game.TextOf("Verdict"));
        Assert.False(close.Interactable);
        Game.Play(3.5);
        Game.Tap("UIChallengeFailedView/Close");
        Game.Play(0.5);
        Assert.False(Game.IsShown("UIChallengeFailedView"));
    }

    [Fact]
    public void LandsBehindThePlayerCountAsPassedAndOnlyTheLastRunOfALevelIsKept()
    {
        LevelData.GetInstance().AdvanceTo(First + 79);
        LevelRecordProxy.GetInstance().SetLevelRecord(50001, 9, OperationData.Create(5, 9));
        // The second record is worse in treasures, 2 against 9, and still replaces the first: the
        // latest run is kept, not the best. Both parts are read after the restart, so they have to
        // survive it as well.
        LevelRecordProxy.GetInstance().SetLevelRecord(50001, 2, OperationData.Create(3, 4));

        Game.Restart();

        Assert.Equal((1, 0), (Helper.LevelReminder.PassCount(First + 39), Helper.LevelReminder.PassCount(First + 79)));
        RTSLevelRecordItem record = LevelRecordProxy.GetInstance().GetLevelRecord(50001)!;
        Assert.Equal((2, 4), (record.TreasureCount, record.Record.Power));
    }

    private static OperationData Attack => Player.GetInstance().MainRoleProperty![COMBAT_ATTRIBUTE_ATTACK_POWER];
}
