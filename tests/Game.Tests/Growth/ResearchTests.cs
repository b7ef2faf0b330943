/*
 * Checks castle research from its price to the bonus it leaves: starting, waiting, speeding up
 * with diamonds or videos, and being refused. ResearchSystem starts a study and takes the ore,
 * ResearchProxy holds the levels and the running study, and UIResearchHelper gives the time left
 * and the price of finishing. Some tests tap through the castle floor, others set the state
 * straight in the proxy. Restart, Sleep and SetClockOff count in hours.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class ResearchTests : GrowthTest
{
    private const int First = 101;
    private const int Second = 201;

    private static ResearchProxy Store => ResearchProxy.GetInstance();

    private static ResearchSystem Research => SystemsManager.GetInstance().Research;

    [Fact]
    public void AResearchIsPaidRunsWhileClosedAndEndsInFrontOfThePlayer()
    {
        var attack = Attack;
        EnterFloor(UICastleItemType.Research, SystemIds.CastleTab);
        Tap("Info/Start");
        Assert.True(Views.PanelIsOpen<UILackView>());
        Views.Close<UILackView>();
        // Exactly the price of one level, so the balance of 0 further down proves a single
        // payment.
        Give(CURRENCY_TYPE_ORE, UIResearchHelper.GetNextLevel(First)!.StudyCost);
        Game.Play(0.5);
        Assert.True(new ResearchFloor().HasRedpoint);
        Tap("Info/Start");
        Assert.False(new ResearchFloor().HasRedpoint);

        Restart(1);
        // The hour away has ended the study, yet the level is still 0: it is credited when the
        // player enters the floor, so the bonus can be measured only after EnterFloor.
        Assert.Equal((0, 0, true), (Balance(CURRENCY_TYPE_ORE), Store.GetLevel(First), new ResearchFloor().IsReady));
        EnterFloor(UICastleItemType.Research, SystemIds.CastleTab);
        Assert.Equal("Attack +4%", Game.TextOf("UIResearchingDoneView/Gain"));
        Assert.Equal(1.04, (Attack / attack).ToDouble(), 3);

        // Loading once more must neither lose the 4% nor add it a second time.
        Restart(0);
        Assert.Equal(1.04, (Attack / attack).ToDouble(), 3);
    }

    [Fact]
    public void LockedCompleteAndSecondResearchesAreRefusedUnpaid()
    {
        Give(CURRENCY_TYPE_ORE, 1000);
        Assert.False(Research.Start(Second));
        // Three levels complete this study, so 7 overshoots; the done count of 3 below shows that
        // the surplus is not counted.
        Store.AddLevel(First, 7);
        Assert.False(Research.Start(First));
        Assert.True(Research.Start(Second));
        // Read after Second has been paid for, so the refused third start must leave it unchanged.
        var ore = Balance(CURRENCY_TYPE_ORE);

        Assert.False(Research.Start(Second + 1));
        Assert.Equal((Second, ore, 3), (Store.GetResearchingID(), Balance(CURRENCY_TYPE_ORE), Store.GetResearchingDoneCount()));
    }

    [Fact]
    public void DiamondsPayForEveryStartedMinute()
    {
        Store.AddLevel(First, 2);
        Store.StartResearching(First);
        // The price is one diamond per begun minute and at least 1: 61 seconds cost 2, 60 cost 1,
        // and 500 seconds overdue still cost 1. The 180 stands last because its price of 3 is what
        // the diamonds below pay.
        foreach (var (secondsLeft, cost) in new[] { (61, 2), (60, 1), (0, 1), (-500, 1), (180, 3) })
        {
            // Skips all but secondsLeft. After the overdue case the argument is negative, -500 -
            // 180 = -680, which gives time back.
            Store.ResearchingFastforward((int)UIResearchHelper.GetLeftTime() - secondsLeft);
            Assert.Equal(cost, UIResearchHelper.GetCost());
        }

        Give(CURRENCY_TYPE_DIAMOND, 3);
        EnterFloor(UICastleItemType.Research, SystemIds.CastleTab);
        Tap("Finish");
        Assert.Equal((0, true, false), (Balance(CURRENCY_TYPE_DIAMOND), Store.IsMaxLevel(First), UIResearchHelper.IsItemLock(Second)));
    }

    [Fact]
    public void TheFreeSpeedUpHasADailyLimitThatSurvivesARestart()
    {
        const int last = 1201;
        Store.StartResearching(last);
        var left = UIResearchHelper.GetLeftTime();
        EnterFloor(UICastleItemType.Research, SystemIds.CastleTab);
        for (var video = 0; video < 5; video++)
        {
            Game.WatchVideo("WorkStrip/Video");
            // A pause of 36 seconds; five of them make 180, which the 300 seconds of tolerance
            // below cover.
            Sleep(0.01);
        }

        Assert.InRange(left - UIResearchHelper.GetLeftTime(), 5 * ResearchSystem.AdSeconds, (5 * ResearchSystem.AdSeconds) + 300);

        Restart(1);
        // The callback fails the test, so a sixth video on the same day must end without an
        // answer, even after a restart.
        AdSystem.GetInstance().PlayAd(ResearchSystem.AdID, (_, _, _) => Assert.Fail("Answered beyond the limit."), null);
        Sleep(12);
        Assert.False(AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(ResearchSystem.AdID));
    }

    [Fact]
    public void AResearchStartedUnderAWrongClockTakesOnlyItsOwnTime()
    {
        SetClockOff(240);
        Store.StartResearching(First);
        SetClockOff(-240);
        // The start now lies ahead of the clock. Without a cap the time left would grow by the
        // hours the clock was wrong.
        Assert.InRange(UIResearchHelper.GetLeftTime(), 1, UIResearchHelper.GetDuration(UIResearchHelper.GetNextLevel(First)!));
    }

    /// <summary>
    /// The values are exact in binary, so they are true halves: 12.5 goes down to 12 and 37.5 up to
    /// 38. Type 0 is shown as a percentage, type 1 as a plain number.
    /// </summary>
    [Theory]
    [InlineData(0, 0.125f, "12%")]
    [InlineData(0, 0.375f, "38%")]
    [InlineData(1, 2.5f, "2")]
    [InlineData(1, 3.5f, "4")]
    public void AValueIsRoundedToTheEvenNeighbour(int valueType, float value, string shown) =>
        Assert.Equal(shown, (Rows<StudyRow>.Get(First) with { ValueType = valueType }).Format(value));

    [Fact]
    public void EveryStudyRaisesItsAttribute()
    {
        var player = Player.GetInstance();
        foreach (var study in Rows<StudyRow>.All)
        {
            var mark = study.Marks.First();
            // Marks for other role types have no owner to compare here; for them the test shows
            // merely that AddValue does not throw.
            PropertiesBase? owner = mark.affectedRoleType switch { 0 => player.NonCombatProperty, 1 => player.MainRoleProperty, _ => null };
            var before = owner?[mark.affectedAttributeID];
            Research.AddValue(study.ID, 1);
            Assert.True(owner == null || owner[mark.affectedAttributeID] > before, $"study {study.ID}");
        }
    }
}
