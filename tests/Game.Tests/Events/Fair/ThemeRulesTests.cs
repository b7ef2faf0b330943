/*
 * Tests the rules behind the fair without walking through its screens: the calendar of themes, the
 * ranking among rivals, the pass, the turning map wheel and the draws. All of them run on one
 * light game per test, created with the class instance and disposed after it. The run's state is
 * set directly or by ThemeSamples.BeginRun, and the rules' answers are compared with worked
 * values.
 */
using Game.Events.Fair;
using static Game.Meta.ActivityState;
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class ThemeRulesTests : IDisposable
{
    private const int Tickets = CURRENCY_TYPE_ACTIVITY_THEME_DRAW;

    private readonly TestGame _game = TestGame.Light();

    /// <summary>
    /// Looks up the current run at each use, so it follows the theme that the calendar has chosen.
    /// </summary>
    private static RTSActivityThemeItemData Run => ActivityThemeProxy.CurrentStorageHelper;

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Theme 1 plays until day 5, 22:00: from day 1, 13:00 that is 4 * 24 + 9 = 105 hours. Both the
    /// waiting states of theme 2 and the cooldown of theme 1 count down to day 6, 0:00. Forty
    /// themes later the play ends on day 205 at 22:00, so each theme takes five days.
    /// </summary>
    [Theory]
    [InlineData(1, 13, 1, PLAY, 1, (4 * 24) + 9)]
    [InlineData(5, 21, 2, WAIT, 1, 3)]
    [InlineData(5, 22, 2, PRE, 1, 2)]
    [InlineData(5, 23, 1, CD, 1, 1)]
    [InlineData(6, 0, 1, CLOSE, 2, null)]
    [InlineData(203, 22, 41, PLAY, 41, 48)]
    public void TheCalendarCountsPlayerDaysAndComesRoundForEver(int day, int hour, int id, ActivityState state, int current, int? hoursLeft)
    {
        // Skips only the distance from the present moment to the wanted one. Day 1, 13:00 is (24 +
        // 13) * 3600 = 133200 seconds on this clock.
        _game.Skip(TimeSpan.FromSeconds((((day * 24) + hour) * 3600) - ActivityThemeTableDatas.Now));
        var theme = new ScheduledTheme(id);

        Assert.Equal((state, current), (theme.GetActivityState(), ActivityThemeTableDatas.GetCurrentActivityThemeID()));
        // A closed theme has no time left and answers -1. The four types repeat, so theme 41 has
        // type (41 - 1) % 4 + 1 = 1.
        Assert.Equal((hoursLeft * 3600 ?? -1, ((id - 1) % 4) + 1), (theme.GetActivityStateRemainingTime(), theme.Row.type));
    }

    /// <summary>
    /// The level counts as reached, not as won: at level 31 the player has passed 30 and is 40 - 30
    /// = 10 behind the leader. One second before 600 no rival has a level yet, so the player is
    /// first with 30 to the good, written as -30.
    /// </summary>
    [Theory]
    [InlineData(31, 600, 4, 10)]
    [InlineData(21, 600, 6, 20)]
    [InlineData(5, 600, 50, 4)]
    [InlineData(31, 599, 1, -30)]
    public void ThePlayerIsRankedBetweenTheRivalsAheadAndBehind(int level, int seconds, int rank, int levelsBehind)
    {
        // Three rivals with ranks 1, 10 and 50 stand at levels 40, 20 and 8 from second 600 on.
        // Replacing the tables keeps the expected ranks independent of the game's own data.
        TableDatas.LoadCsv("activity_theme_rankrobot", "ID,ThemeType,Rank\n1,1,1\n2,1,10\n3,1,50");
        TableDatas.LoadCsv("activity_theme_rankrobot_time", "ID,RobotID,Time,Level\n1,1,600,40\n2,2,600,20\n3,3,600,8");
        var run = new RTSActivityThemeItemData { RankRobotType = 1, CurrentEpisodeID = 120100 + level };

        Assert.Equal((rank, levelsBehind), ActivityThemeRankSystem.GetPlayerRankByTheme(run, seconds));
    }

    [Fact]
    public void ThePassLeadsThroughItsStagesToTheFirstClaim()
    {
        ThemeSamples.BeginRun();
        Run.CurrentEpisodeID = 120118;
        Run.PassData.IsVip = true;
        var ladder = ActivityThemePassSystem.GetLadder();

        // Only steps that open a chapter carry one; of the three, just the last still lies ahead
        // of level 120118.
        Assert.Equal([false, false, true], ladder.Steps.Select(step => step.Chapter?.IsAhead).OfType<bool>());
        Assert.Equal(("2-1", 0), (ladder.Steps[7].Label, ActivityThemePassSystem.FindClaimableStep()));
        // Empties the free track up to step 6 and the paid one for steps 0 and 1. Step 2 is then
        // the first with anything left, and only because the run has the paid track.
        Array.ForEach([0, 1, 2, 3, 4, 5, 6], step => ladder.Claim(ladder.Steps[step], 0));
        Array.ForEach([0, 1], step => ladder.Claim(ladder.Steps[step], 1));
        Assert.Equal(2, ActivityThemePassSystem.FindClaimableStep());
    }

    /// <summary>
    /// A turn of 30 degrees takes two seconds and one of 90 takes three, with the figure walking
    /// faster to match, at 4 instead of 2.
    /// </summary>
    [Theory]
    [InlineData(30, 2, 2)]
    [InlineData(90, 3, 4)]
    public void TheWheelOfTheMapHurriesOnALongTurn(float angle, double seconds, float walkSpeed)
    {
        var wheel = WidgetBuilder.Create<Widget>(CanvasRoot.Main);
        var figure = WidgetBuilder.Create<FigureView>(wheel);
        figure.ShowRole(101);
        var controller = wheel.Add<UIActivityTheemeProgressMapEntryController>();
        (controller.Wheel, controller.Figure) = (wheel, figure.Actor);
        var hasArrived = false;

        controller.Rotate(angle, () => hasArrived = true);
        // Stops a tenth of a second before the end, when the figure must still be walking; the 0.4
        // seconds below carry it 0.3 past the end.
        _game.Play(seconds - 0.1);
        Assert.Equal(("walk", walkSpeed, false), (figure.Actor.ClipName, figure.Actor.Speed, hasArrived));
        _game.Play(0.4);

        Assert.Equal((angle, true, "idle", 1f), (wheel.LocalRotation, hasArrived, figure.Actor.ClipName, figure.Actor.Speed));
    }

    /// <summary>
    /// Draws the whole stock, which makes the checks hold for whatever order chance brings.
    /// </summary>
    [Fact]
    public void LearningHandsOutEveryPrizeOnceIntoTheRunAndThenRefusesWithoutCharging()
    {
        ThemeSamples.BeginRun();
        Assert.Null(ActivityThemeSummonSystem.SummonOnceTime(default));
        var all = Rows<ActivityThemeSummonTableData>.All.Where(row => row.activityThemeType == Run.ThemType).ToList();
        // One ticket more than there are prizes: the last attempt fails for want of a prize, not
        // of a ticket, and the spare one must remain.
        Wallet.Gain(Tickets, all.Count + 1, CurrencyObtainPass.GM);

        var drawn = all.ConvertAll(_ => ActivityThemeSummonSystem.SummonOnceTime(default)!);

        Assert.Equal(all, drawn.OrderBy(row => row.id));
        // The prizes come stage by stage, so sorting them by stage must not change the order in
        // which they were drawn.
        Assert.Equal(drawn.OrderBy(row => row.stageID), drawn);
        // Every row with a positive maxTimes has to appear among the first three draws.
        Assert.Subset(drawn.Take(3).ToHashSet(), all.Where(row => row.maxTimes > 0).ToHashSet());
        // Positions count from 0 and start over every twelve draws. A row with a minTimes of 3,
        // for example, may come fourth in a round at the earliest.
        Assert.All(drawn.Index(), draw => Assert.True(draw.Index % 12 >= draw.Item.minTimes));
        Assert.Null(ActivityThemeSummonSystem.SummonOnceTime(default));
        Assert.Equal(1, Wallet.GetNumber(Tickets));

        var theme = SystemsManager_ActivityTheme.GetInstance();
        // The prizes go to the theme's own systems; the main game's remains, checked last, stay at
        // zero.
        Assert.Equal((5, 6), (theme.Partner.presences.Count(it => it.present), theme.Remain.GetUnlockedRemainsCount()));
        Assert.Equal(6, theme.skillmentSystem.ProxyLogic.Slots.Count(slot => slot.skillId > 0));
        Assert.Equal(0, SystemsManager.GetInstance().Remain.GetUnlockedRemainsCount());
    }
}
