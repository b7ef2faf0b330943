/*
 * Checks how the entries and tabs of the main screen answer when features unlock, are used up or
 * recover with time. Many cases are tables of steps, each pairing an action with what must show
 * after it. The steps of one test share one game, so each builds on the state left by those before
 * and their order matters. Red points of entries go through AssertDots, while those of the tabs
 * are read from MainTabRedpoints or from the dock.
 */
using Game.Events.Activities;
using Game.Events.Fair;
using Game.Events.Sprint;
using Game.Modes.Fishing;
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>What the entries and tabs of the main screen show while their features change.</summary>
public sealed class FeatureEntryTests : HomeTest
{
    /// <summary>
    /// Maps the id of an entry's row, which equals the name of its class, to the system that
    /// unlocks it. With nameof, renaming a class cannot leave a stale key behind.
    /// </summary>
    private static readonly Dictionary<string, string> Gates = new()
    {
        [nameof(UIBlessingBuffEntryView)] = SystemIds.Blessings,
        [nameof(UIRouletteEntryView)] = SystemIds.Roulette,
        [nameof(UICheckInEntryView)] = SystemIds.CheckIn,
        [nameof(UIDoubleSpeedEntryView)] = SystemIds.DoubleSpeed,
        [nameof(UIActivityEntryView)] = SystemIds.Activities,
        [nameof(UIVipEntryView)] = SystemIds.VipCard,
        [nameof(UIAdVipEntryView)] = SystemIds.AdRemoval,
        [nameof(UIRankEntryView)] = SystemIds.Leaderboards,
        [nameof(UISystemEntryView)] = SystemIds.UnlockRewards,
        [nameof(UIChargeDayEntryView)] = SystemIds.DailyRecharge,
        [nameof(UIActivityThemeEntryView)] = SystemIds.ThemedActivity,
        [nameof(UISprintEntryView)] = SystemIds.Sprint,
        [nameof(UIGachaRoleCardEntryView)] = SystemIds.RoleCardGacha,
        [nameof(UIPrivilegeEntryView)] = SystemIds.Privileges,
    };

    private static SystemsManager Systems => SystemsManager.GetInstance();

    /// <summary>
    /// All entries are unlocked in one game, one after another. An entry that answered to another's
    /// system would already show when its turn comes and fail the first assertion.
    /// </summary>
    [Fact]
    public void AnEntryStaysAwayUntilItsOwnFeatureUnlocks()
    {
        foreach (var (name, systemId) in Gates)
        {
            var entry = Bar.Entries.Single(entry => entry.Row.ID == name);
            Assert.False(entry.IsShown, name);
            Unlock(systemId);
            Assert.True(entry.IsShown, name);
        }
    }

    /// <summary>
    /// Unlike the gated entries, this one shows from the start. While locked, a tap gives a tip
    /// naming the condition instead of leading anywhere.
    /// </summary>
    [Fact]
    public void TheWayToTheWaterWaitsBehindAPadlockThatSaysWhatUnlocksIt()
    {
        var entry = Entry<UIFishingEntryView>();
        Assert.True(entry is { IsShown: true, Button.IsLocked: true });
        Tap(entry);
        Assert.Contains(UnlockTip(SystemIds.Fishing), Views.GetPanelView<UITipsView>().Shown);

        Unlock(SystemIds.Fishing);
        Assert.True(entry is { IsShown: true, Button.IsLocked: false });
    }

    /// <summary>
    /// The dot survives the first turn and goes out with the second. One second more than the pause
    /// is skipped, so the test doesn't sit on the exact boundary.
    /// </summary>
    [Fact]
    public void TheWheelCallsForEveryTurnButNotWhileItRests()
    {
        var wheel = RouletteSystem.GetInstance();
        AssertDots<UIRouletteEntryView>(
            (() => Unlock(SystemIds.Roulette), true),
            (() => wheel.TurnRoulette(0), true),
            (() => wheel.TurnRoulette(0), false),
            (() => Game.Skip(TimeSpan.FromSeconds(RouletteSystem.CDTimeForTurn + 1)), true));
    }

    /// <summary>
    /// Two of the three blessings are not enough to put the dot out; the third is. Two hours later
    /// they have lapsed and it returns, until a lasting automatic blessing makes collecting
    /// needless.
    /// </summary>
    [Fact]
    public void TheBlessingsCallWhileOneIsNotInForce()
    {
        var blessings = Systems.BlessingBuffSystem;
        AssertDots<UIBlessingBuffEntryView>(
            (() => Unlock(SystemIds.Blessings), true),
            (() => Array.ForEach([1, 2], type => blessings.CollectBuff(type)), true),
            (() => blessings.CollectBuff(3), false),
            (() => Game.Skip(TimeSpan.FromHours(2)), true),
            (() => GlobalBuffProxy.GetInstance().AddBuff(GlobalBuffType.AutoBlessing, GlobalBuffProxy.InfiniteTime), false));
    }

    /// <summary>
    /// Unlocking alone lights nothing, because the card must be running. After the gift is received
    /// the dot stays dark until the next day.
    /// </summary>
    [Fact]
    public void TheVipCardCallsForEachDaysGiftWhileItRuns()
    {
        var card = VipProxy.GetInstance();
        AssertDots<UIVipEntryView>(
            (() => Unlock(SystemIds.VipCard), false),
            (() => GlobalBuffProxy.GetInstance().AddBuff(1900001), true),
            (() => card.Receive(), false),
            (() => Game.Skip(TimeSpan.FromDays(1)), true));
    }

    [Fact]
    public void ThePrivilegeEntryNamesItsLevel()
    {
        Unlock(SystemIds.Privileges);
        Systems.PrivilegeSystem.AddExp(1_000_000);
        Game.Play(0.1);

        // Requires a level of two digits, so that the caption check covers a number longer than
        // one digit.
        Assert.InRange(Systems.PrivilegeSystem.Level, 10, 99);
        Assert.EndsWith($"{Systems.PrivilegeSystem.Level}", Entry<UIPrivilegeEntryView>().Button.Caption.Text);
    }

    /// <summary>
    /// Takes the caption through a whole voyage: at rest, under way with the time left, arrived,
    /// and at rest again after a visit.
    /// </summary>
    [Fact]
    public void TheFishingEntryFollowsTheBoat()
    {
        // The expected caption is a function because the time left is known just after the step
        // has run; a plain string would be fixed too early.
        var (entry, boat) = (Entry<UIFishingEntryView>(), FishProxy.GetInstance());
        (Action Step, Func<string> Caption)[] steps =
        [
            (() => Unlock(SystemIds.Fishing), () => Localization.Format("entry_fishing")),
            (() => SetSail(boat), () => $"{Localization.Format("entry_fishing")} {TimeHelper.GeneralTimeFormat_2Parts(boat.SecondsLeft)}"),
            (() => Game.Skip(TimeSpan.FromSeconds(boat.SecondsLeft)), () => Localization.Format("fish_arrived")),
            (VisitThePond, () => Localization.Format("entry_fishing")),
        ];
        foreach (var (step, caption) in steps)
        {
            step();
            // Refreshed by hand, so the check doesn't depend on when the entry would next update
            // itself.
            entry.Refresh();
            // Name and time stand in two labels, which are joined with a space to match the
            // expected text.
            Assert.Contains(caption(), $"{entry.Button.Caption.Text} {entry.Button.TimeLeft.Text}");
        }
    }

    /// <summary>
    /// The currency is given while the feature is still locked and must light nothing; unlocking is
    /// what may light the tab. Proficiency is the counterexample: its currency leaves the tab dark.
    /// </summary>
    [Theory]
    [InlineData(MainTab.Role, SystemIds.Remains, CURRENCY_TYPE_REMAINS, true)]
    [InlineData(MainTab.Role, SystemIds.Proficiency, CURRENCY_TYPE_MASTER_VALUE, false)]
    [InlineData(MainTab.Castle, SystemIds.CastleTab, CURRENCY_TYPE_ORE, true)]
    [InlineData(MainTab.Dungeon, SystemIds.GoldDungeon, CURRENCY_TYPE_GOLD_INSTANCE_KEY, true)]
    public void WhatAnOpenFeatureCouldSpendLightsItsTab(MainTab tab, string systemId, int currency, bool isLit)
    {
        Wallet.Gain(currency, 5000, default);
        Assert.Null(MainTabRedpoints.GetInstance().PointOf(tab));

        Unlock(systemId);
        Assert.Equal(isLit, MainTabRedpoints.GetInstance().PointOf(tab) != null);
    }

    /// <summary>
    /// Today's visit to the contests is stored first, which quiets the tab. A point that appears
    /// later therefore comes from the newly unlocked contest, and Arena and BlocWar give none.
    /// </summary>
    [Theory]
    [InlineData(SystemIds.Arena, false)]
    [InlineData(SystemIds.Lord, true)]
    [InlineData(SystemIds.DestroyBuilding, true)]
    [InlineData(SystemIds.StarryBase, true)]
    [InlineData(SystemIds.Manor, true)]
    [InlineData(SystemIds.BlocWar, false)]
    [InlineData(SystemIds.ConstellationTower, true)]
    public void AContestThatHasNotBeenTriedLightsTheBigMapEvenAfterTodaysVisit(string systemId, bool isLit)
    {
        Unlock(SystemIds.Contests);
        SettingProxy.GetInstance().StoreEnterSystemView(SystemIds.Contests);
        Assert.Null(MainTabRedpoints.GetInstance().PointOf(MainTab.BigMap));

        Unlock(systemId);
        Game.Play(2);
        Assert.Equal(isLit, MainTabRedpoints.GetInstance().PointOf(MainTab.BigMap) != null);
    }

    [Fact]
    public void ATabShowsTheVideoIconWhileNothingButVideosWaits()
    {
        var point = Main.Dock[MainTab.Shop].Redpoint;
        (Action Step, RedpointNode.ePointType Kind)[] steps =
        [
            // The first summon is free, and so is a package of the day.
            (() => Unlock(SystemIds.ShopTab, SystemIds.SummonEquipment), RedpointNode.ePointType.Redpoint),
            (() => SummonProxy.GetInstance().AddSummonTimes(PROP_TYPE_EQUIPMENT, 35), RedpointNode.ePointType.VideoIcon),
            (() => Unlock(SystemIds.ShopDiamonds), RedpointNode.ePointType.Redpoint),
        ];
        // Kind and visibility are compared together, since a point of the right kind that isn't
        // active would show the player nothing.
        foreach (var (step, kind) in steps)
        {
            step();
            Game.Play(1);
            Assert.Equal((true, kind), (point.ActiveValue, point.PointType));
        }
    }

    /// <summary>
    /// Pushes the arrival back by an hour after the start, so the boat is surely still under way
    /// when the caption is read.
    /// </summary>
    private static void SetSail(FishProxy boat)
    {
        Assert.True(boat.Start(DataCenter.FishingLevelsConfigData.Data.Values[0]));
        boat.Data.ArrivalTime += TimeHelper.SecondsPerHour;
    }

    /// <summary>
    /// Goes to the water and back through the real game states. Waiting for each state matters,
    /// because the jump home must not be asked for before the arrival.
    /// </summary>
    private void VisitThePond()
    {
        Tap(Entry<UIFishingEntryView>());
        Game.UntilState(GAME_STATE_FISHING);
        Game.Play(2);
        UIManagerExtension.InterfaceJumpFunction("0");
        Game.UntilState(GAME_STATE_LEVEL);
    }
}
