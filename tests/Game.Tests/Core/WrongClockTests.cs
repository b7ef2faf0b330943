/*
 * Plays the game under a device clock that is set wrong and later put right, and checks that
 * progress, purchases and daily rewards survive. SetClockOff moves the clock within a running
 * game, Restart moves it before a new start, and both take hours relative to the present setting,
 * so opposite values cancel out. Game.Play then lets the systems react before anything is read.
 * The tests look for two kinds of damage: things stuck on a date that is far away, and days that
 * are paid twice or lost.
 */
using Game.Events.Sprint;
using Game.Modes.Dungeons;
using Game.Modes.Fishing;
using Game.Modes.StarryBase;
using Game.Modes.Stronghold;
using Game.Modes.Towers;

namespace Game.Tests;

public sealed class WrongClockTests : GrowthTest
{
    private const int YearOff = 365 * 24;

    private static TimeProxy Days => TimeProxy.GetInstance();

    private static PlayMoneyTill Till => PlayMoneyTill.GetInstance();

    [Fact]
    public void AYearAheadAndBackEverythingGoesOnWithTheNextDay()
    {
        SystemManagement.GetInstance().OpenSystemByGM();
        Game.Play(2);
        var season = LatestPassSystem.GetInstance();
        season.OnGetVipSuccess(season.CurPassBundle!.PassInfo.Offers[0].Product);
        // Kept from before the clock moves, to show later that the bought season is neither
        // replaced nor given another end.
        var (id, close) = (season.PassId, season.CurPassBundle.PassData.closeTimestamp);
        var fishing = FishNewPassSystem.GetInstance();
        fishing.OnGetVipSuccess(fishing.AppleShopId);
        RoleProxy.GetInstance().AddOneRole(101, notify: false);
        var altar = StrongholdProxy.GetInstance().runtime.GetFirstEntity();
        StrongholdProxy.GetInstance().runtime.CheckUnlock();
        altar.SetTroop(101);

        // What follows runs a year ahead, so any time it stores lies far in the future once the
        // clock is back.
        SetClockOff(YearOff);
        EndlessDungeonShopSystem.GetSlotGoods();
        altar.ExpediteAd(TimeHelper.GetTimeStamp(true));
        TowerSystem.GetInstance().CollectDailyBox();
        ActivitySystem.GetInstance().StartNow(ActivityIds.FestivalWeek);
        Array.ForEach([1, 2, 3], propType => MSG_ADD_PROPS_Summon.Post(propType, 500));
        SetClockOff(-YearOff);
        Sleep(24);
        Game.Play(2);

        Assert.Equal((id, close, true), (season.PassId, season.CurPassBundle.PassData.closeTimestamp, season.CurPassBundle.IsVip));
        Assert.True(fishing is { IsVip: true, LeftTime: > 0 and < 28 * TimeHelper.SecondsPerDay });
        Assert.InRange(Days.EventTime - TimeHelper.GetTimeStamp_UTC(), 0, 1);
        var sprints = SprintProxy.GetInstance();
        Assert.Contains(SprintTimeProxy.GetCurrentActivity(), run => sprints.CurrentDataDic.ContainsKey(run.id));
        Assert.Equal(sprints.CurrentDataDic.Keys.Order(), sprints.Begun.Select(sprint => sprint.Id).Order());
        Assert.InRange(StarryBaseProxy.GetInstance().SecondsLeft, 1, 7 * TimeHelper.SecondsPerDay);
        // Only the upper end matters here: a shop dated by the wrong clock would show about a year
        // left.
        Assert.InRange(EndlessDungeonShopSystem.SecondsLeft, int.MinValue, 14 * TimeHelper.SecondsPerDay);
        Assert.DoesNotContain(
            ActivitySystem.GetInstance().Bundles, bundle => bundle.activityData.beginTimestamp > TimeHelper.GetTimeStamp());
        Assert.True(TowerSystem.GetInstance().EnableCollectDailyBox());
        // The time left is in milliseconds and may not exceed one hour, although the boost was
        // started a year ahead.
        Assert.InRange(altar.GetExpediteLeftTime(TimeHelper.GetTimeStamp(true)), 1, TimeHelper.SecondsPerHour * 1000);
        var stored = altar.GetCoinValue();
        Sleep(12);
        // A full altar cannot grow, so being full also counts as proof that production goes on.
        Assert.True(altar.GetCoinValue() > stored || altar.IsFull());
    }

    [Fact]
    public void WhatComesOnlyOnceBeginsAnewAfterAWrongClockHasBegunIt()
    {
        // The clock is wrong before the system is unlocked, so the week's very first start carries
        // the false date.
        SetClockOff(YearOff);
        Unlock(SystemIds.SevenDays);
        Game.Play(2);
        SetClockOff(-YearOff);
        Sleep(24);
        Game.Play(2);
        Assert.Equal(1, SevenDaysTaskSystem.GetInstance().CheckTaskDay());
        Assert.NotNull(ActivitySystem.GetInstance().GetPlayingActivityBundle(ActivityType.DAY7TASK));
    }

    // Days by which the clock is set before each start.
    [Theory]
    [InlineData(1, 30, -30, 1)]
    [InlineData(1, 365, -364)]
    [InlineData(9000, 1)]
    [InlineData(-30, 1, 1, 31)]
    public void TheFirstWeekIsThereAlsoIfAWrongClockHasEndedIt(params int[] days)
    {
        Unlock(SystemIds.SevenDays);
        Game.Play(2);
        foreach (var day in days)
        {
            Restart(day * 24);
            Game.Play(2);
        }

        Assert.NotNull(ActivitySystem.GetInstance().GetPlayingActivityBundle(ActivityType.DAY7TASK));
        Assert.InRange(SevenDaysTaskSystem.GetInstance().CheckTaskDay(), 1, 4);
    }

    [Theory]
    [InlineData(-100)]
    [InlineData(9000)]
    public void AFirstDayThatAWrongClockHasDatedIsDatedAnew(int daysOff)
    {
        Restart(hoursAway: daysOff * 24);
        Restart(hoursAway: 25);
        Restart(hoursAway: 25);
        Game.Play(2);
        // Two spans of 25 hours cross two or three midnights, hence the upper end of 3. Counted
        // from the date before the first restart, the result would be about -98 or 9002.
        Assert.InRange(Days.GetDaysFromFirstPlay(), 0, 3);
        Assert.InRange(Till.Cents, PlayMoneyTill.StartingCents + PlayMoneyTill.DailyCents, PlayMoneyTill.MostCents);
    }

    // A clock that is behind, then also ahead, ahead first, and further and further behind. It is believed after a week.
    [Theory]
    [InlineData(-30, 1, 1, 31)]
    [InlineData(-30, 8, 1, 31)]
    [InlineData(-30, 1, 1, 61, 1, -30, 1, 1)]
    [InlineData(365, 8, 1, -394, 8, 1, 31)]
    [InlineData(-30, 8, 1, -29, 8, 61)]
    public void AClockThatIsOffForDaysLeavesTheFirstDayWhereItWas(params int[] days)
    {
        foreach (var day in days)
        {
            Restart(hoursAway: day * 24);
            Game.Play(2);
        }

        // The first day has stayed put if the count equals the sum of the moves, for example -30 +
        // 1 + 1 + 31 = 3.
        Assert.Equal(days.Sum(), Days.GetDaysFromFirstPlay());
    }

    [Theory]
    [InlineData(-900)]
    [InlineData(-20)]
    [InlineData(-30, 1, 1)]
    public void AClockThatIsBehindForAShortTimeTakesNothingThatIsPaidFor(int daysOff, params int[] daysUntilItIsRight)
    {
        SystemManagement.GetInstance().OpenSystemByGM();
        Game.Play(2);
        var (rookie, fishing) = (NewPassSystem.GetInstance(), FishNewPassSystem.GetInstance());
        rookie.OnGetVipSuccess(rookie.AppleShopId);
        fishing.OnGetVipSuccess(fishing.AppleShopId);
        GlobalBuffProxy.GetInstance().AddBuff(GlobalBuffType.DungeonFarmQuickly, 28 * TimeHelper.SecondsPerDay);
        Game.Play(1);
        // Copied into an array now, because Ends is lazy and would otherwise read the later state.
        long[] before = [.. Ends()];

        // The last move cancels the first, so only the days in between remain: -30, 1, 1, 30 ends
        // two days on.
        foreach (var days in (int[])[daysOff, .. daysUntilItIsRight, -daysOff])
        {
            Restart(hoursAway: days * 24);
            Game.Play(2);
        }

        // Earlier end times must all still be present, while new ones may appear. A lost fishing
        // pass yields 0 in place of its end and so fails.
        Assert.Empty(before.Except(Ends()));

        static IEnumerable<long> Ends() => ActivitySystem.GetInstance().Bundles.Where(bundle => bundle.IsOpen)
            .Select(bundle => bundle.activityData.endTimestamp).Order()
            .Append(FishNewPassSystem.GetInstance().IsVip ? FishNewPassSystem.GetInstance().Data.EndTimestamp : 0)
            .Append(GlobalBuffProxy.GetInstance().Data.BuffDatas.Values().Sum(buff => buff.BuffStartTime + buff.BuffVaildTime));
    }

    [Theory]
    [InlineData(1, 365)]
    [InlineData(1, 20)]
    [InlineData(14, -9)]
    [InlineData(40, -38)]
    public void OneStartWithAWrongClockShortensNoPrivilegeAndPaysNoDayOfItTwice(int daysAway, int daysOff)
    {
        Restart(daysAway * 24);
        GlobalBuffProxy.GetInstance().AddBuff(GlobalBuffType.Vip28Days, 28 * TimeHelper.SecondsPerDay);
        var (end, gifts) = (End(), 0);
        // The two wrong moves cancel out, which leaves the last start 20 days after the purchase.
        foreach (var days in (int[])[0, daysOff, -daysOff, 10, 10])
        {
            Restart(days * 24);
            Game.Play(1.5);
            // Counted before Receive collects the gifts that are open.
            gifts += VipProxy.GetInstance().GetReceiveTimes();
            VipProxy.GetInstance().Receive();
        }

        Assert.Equal((true, end), (VipProxy.IsRunning, End()));
        // 20 days later is the 21st date, counting the first, so fewer gifts would mean a lost
        // day. A span of 28 days touches at most 29 dates, so more would mean one was paid twice.
        Assert.InRange(gifts, 21, 29);

        static long End() => GlobalBuffProxy.GetInstance().GetEndTime(GlobalBuffType.Vip28Days);
    }

    [Fact]
    public void AVoyageAndABuildingSiteThatAWrongClockBeganAreOver()
    {
        var (boat, tank) = (FishProxy.GetInstance(), FishbowlProxy.GetInstance());
        Player.GetInstance().SetPlayerFlag(Player.PLAYER_FLAG_FISH_FIRST_POND, true);
        // The upgrade needs its progress filled up before it can start.
        tank.Data.Progress = tank.Level.Strengthen;
        SetClockOff(YearOff);
        // Both must really begin under the wrong clock, or the check below would prove nothing.
        Assert.True(boat.Start(FishPondProxy.GetInstance().Current) && FishbowlSystem.Upgrade());

        SetClockOff(-YearOff);
        Game.Play(2);

        Assert.Equal((true, 2), (boat.IsAtPond, tank.Level.ID));
    }

    [Fact]
    public void TheTillPaysEachDayOnceHoweverTheClockIsSet()
    {
        // Emptied first, so that the sums below come from daily pay alone.
        Till.AddPocketMoney(-Till.Cents);
        foreach (var days in (int[])[5, -5, 4, -4, 5, -5])
        {
            SetClockOff(24 * days);
            // The first jump pays five days; the jumps after it reach no day beyond those and add
            // nothing.
            Assert.Equal(5 * PlayMoneyTill.DailyCents, Till.Cents);
        }

        // After a day the clock is believed again.
        SetClockOff(24);
        SetClockOff(24 * 365);
        Till.AddPocketMoney(-Till.Cents);
        SetClockOff(-24 * 365);
        Sleep(24);
        // The day after the return still pays nothing, and three weeks later exactly one day's
        // money has come.
        Assert.Equal(0, Till.Cents);
        Sleep(24 * 21);
        Assert.Equal(PlayMoneyTill.DailyCents, Till.Cents);
    }

    // "+5" and "-5" set the clock by days; "|" is a night.
    [Theory]
    [InlineData("|", 2)]
    [InlineData("| | | -2 +2 -2 +2 |", 5)]
    [InlineData("-5 +5 -5 +5", 1)]
    [InlineData("+9 -9 +9 -9 +9 -9 |", 3)]
    public void NoDayPaysTwiceHoweverTheClockIsSet(string story, int days)
    {
        // The opening step "0" takes the first day's grant, so each expected number starts from 1.
        // Four nights among jumps of two days make 5, and jumps into the past and back add
        // nothing.
        Unlock(SystemIds.Alchemy);
        var (alchemy, grants) = (AlchemySystem.GetInstance(), 0);
        foreach (var step in story.Split(' ').Prepend("0"))
        {
            SetClockOff(step == "|" ? 24 : 24 * int.Parse(step));
            // Must be read before OnReceive, which takes the grant.
            grants += alchemy.HasReceived ? 0 : 1;
            alchemy.OnReceive(force: true, default);
        }

        Assert.Equal((days, days), (Days.GetPlayedDays(), grants));
    }
}
