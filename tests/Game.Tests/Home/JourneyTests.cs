/*
 * Follows the journey from land to land: farewell level, clear screen, map, story, award and the
 * first fight beyond. Tests place the player with StandOn, win or post messages to move on, and
 * check the views along with the records of WorldMapProxy. Record collects messages in a list, so
 * a launch that is missing or comes twice shows. UntilOpen, ReadStory and ClearTheWayFor bring the
 * game to a view and past what stands in front of it.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class JourneyTests : LevelTest
{
    /// <summary>
    /// The last level of land 1; one further, 10141, opens land 2.
    /// </summary>
    private const int FirstLandEnd = 10140;
    /// <summary>
    /// The last level of all, whose results go to the record of land 5.
    /// </summary>
    private const int LastLevel = 10300;

    private static WorldMapProxy Records => WorldMapProxy.GetInstance();

    [Theory]
    [InlineData("Next")]
    [InlineData("Exit")]
    public void FromTheFarewellLevelTheStoryLeadsToTheNextLand(string wayOut)
    {
        StandOn(FirstLandEnd, LEVEL_MODEL_LOOP);
        // The level's own story counts as played before the teller is unmuted, so that it does not
        // come in the way of the farewell.
        Records.MarkStoryPlayed(FirstLandEnd);
        StoryTeller.GetInstance().IsMuted = false;
        UILevelMsgPresenter.OnClickNextChapterButton(FirstLandEnd);
        Game.Play(1);
        Assert.False(Game.IsShown("UIDungeonRunningView/Next") || Game.IsShown("UIDungeonRunningView/Exit"));
        Game.Until(() => Game.IsShown("UIDungeonRunningView/Next"), "the end of the farewell");
        // Five idle seconds check that the level waits for the player, since the button must still
        // be there to tap.
        Game.Play(5);
        Game.Tap($"UIDungeonRunningView/{wayOut}");
        UntilOpen<UIWorldSettlementView>();
        // The prize and the end of land 1 are recorded by the time the clear screen is open,
        // before the player taps on.
        Assert.True(Records.GetWorldMapItemData(1) is { AlreadyCollectedAward: true, EndTimeStamp: > 0 });

        Game.Tap("UIWorldSettlementView/Continue");
        UntilOpen<UIWorldMapView>();
        // Escape must not break off the walk across the map, for the story and the award still
        // have to follow.
        Game.Host.Press(Key.Escape);
        Assert.False(Game.IsShown("UIWorldMapView/Close"));
        ReadStory();
        UntilOpen<UIWorldAwardView>();
        Game.Tap("UIWorldAwardView/Continue");
        Game.Until(() => !Views.PanelIsOpen<UIWorldMapView>(), "the walk away");

        Assert.Equal(FirstLandEnd + 1, Helper.CurrentEpisodeID);
        Assert.True(Records.GetWorldMapItemData(2) is { AlreadyCollectedAward: false, StartTimeStamp: > 0 });
        FightIn(1);
        // The story was read on the way, so arriving in land 2 must not tell it again.
        Assert.False(Views.PanelIsOpen<UIWorldPlotView>());
    }

    /// <summary>
    /// The land of departure makes no difference, not even 77: land 2 is launched in each case.
    /// </summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(77, false)]
    [InlineData(1, true)]
    public void AJourneyStartsItsLandOnceWhateverGoesWrong(int from, bool isClosedFromOutside)
    {
        // Listening starts before the map opens so that an early launch is caught too.
        var launches = Record<int>((scope, add) => MSG_LEVEL_LAUNCH_NEW_CHAPTER.Listen(scope, add.Invoke));
        TestGame.PauseFight();
        Views.Open<UIWorldMapView>(new UIWorldMapModel(from, 2));
        if (isClosedFromOutside)
        {
            // Closes the map right after it opened, before the walk has had any time to play, and
            // the launch must still come.
            UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        }
        else
        {
            UntilOpen<UIWorldAwardView>();
            Game.Host.Press(Key.Escape);
        }

        // Leaves time for a mistaken second launch, which would make the list 2, 2.
        Game.Play(5);
        Assert.Equal([2], launches);
        FightIn(0);
    }

    [Fact]
    public void AMapWithoutACurrentLandStartsNothing()
    {
        var launches = Record<int>((scope, add) => MSG_LEVEL_LAUNCH_NEW_CHAPTER.Listen(scope, add.Invoke));
        Views.Open<UIWorldMapView>(new UIWorldMapModel(UIWorldMapModel.NoLand));
        Game.Play(8);
        Game.Tap("UIWorldMapView/Close");
        Game.Play(1);
        Assert.Empty(launches);
    }

    [Fact]
    public void TheMapHandsOutThePrizesOfEarlierLandsOnly()
    {
        StandOn(10195);
        Records.CollectAward(LevelCatalogue.Lands.dataList[0]);
        Views.Open<UIWorldMapView>();
        Game.Play(1);
        // Land 1 has its prize already, land 2 is passed but unpaid, and lands 3 and 4 are not yet
        // behind the player. Only land 2 offers a button.
        Assert.Equal([false, true, false, false], Enumerable.Range(1, 4).Select(land => Game.IsShown($"Land{land}/Collect")));
        Game.Tap("Land2/Collect");
        Assert.True(Views.PanelIsOpen<UIInfoDropRewardView>());
        Assert.False(Game.IsShown("Land2/Collect") || Records.HasNotReceived());
    }

    [Fact]
    public void ALevelsStoryHoldsTheFightUntilItIsReadAndTheLastWinEarnsTheLastMedalAndCountsItsBosses()
    {
        StoryTeller.GetInstance().IsMuted = false;
        StandOn(LastLevel);
        Game.Until(() => ClearTheWayFor<UIWorldPlotView>(), "the story");
        Game.Play(30);
        // After 30 seconds behind the open dialogue the level is the same, no area has failed and
        // the hero is not dying.
        Assert.Equal((LastLevel, -1, false), (Helper.CurrentEpisodeID, Helper.FailedIndex, Hero.IsDying));

        ReadStory();
        WinUntil(() => Helper.AreaData?.type == AreaTypeEnum.Boss, "the boss's area");
        Game.Until(() => Units.GetMonsters().Any(unit => unit.IsBoss), "the boss");
        // The fight is lost on purpose at the boss, so that the count below proves a defeat adds
        // nothing.
        UntilNextLevel(() => MSG_LEVEL_JUDGE.Post(LastLevel, LEVEL_ARE_JUDGE_FAIL, LEVEL_ARE_JUDGE_FAIL_REASON_ROLE_KILLED));
        // Fetched once and read again after the second attempt, which relies on the proxy updating
        // this same object.
        var record = Records.GetWorldMapItemData(5);
        Assert.Equal(0, record.KillBossNumber);

        StandOn(LastLevel);
        WinUntil(ClearTheWayFor<UIWorldSettlementView>, "the clear screen");
        Assert.True(record is { AlreadyCollectedAward: true, EndTimeStamp: > 0 });
        // Two bosses hold the last street, and the report counts the one whose fall opens it.
        Assert.Equal(2, record.KillBossNumber);
    }

    [Fact]
    public void WhoeverQuitsBeforeTheLastClearScreenCouldOpenSeesItAtTheNextStart()
    {
        StandOn(LastLevel);
        // The open shop keeps the clear screen from showing, so the win is counted while the prize
        // stays uncollected.
        Views.Open<UIShopView>();
        WinUntil(() => LevelReminder.GetInstance().PassCount(LastLevel) > 0, "the last win");
        Assert.False(Records.GetWorldMapItemData(5).AlreadyCollectedAward);

        Game.Restart();
        Game.Until(ClearTheWayFor<UIWorldSettlementView>, "the clear screen");
        Assert.True(Records.GetWorldMapItemData(5).AlreadyCollectedAward);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NoDefenderArrivesAndNoClockRunsDuringADialogue(bool isBossFight)
    {
        StandOn(FirstLandEnd - 1);
        // The checks below need a hero who does not fall in the meantime.
        MakeHeroSafe();
        // The pattern also waits while there is no area yet. A timed area stands for the boss
        // fight, an untimed one for the ordinary case.
        WinUntil(() => Helper.AreaData is { } area && area.isTimeLimit == isBossFight, "the area");
        Game.Play(0.5);
        var area = Helper.AreaData;
        var born = Record<int>((scope, add) => MSG_SPRITE_CREATED.Listen(scope, (id, _) => add(id)));

        Views.Open<UIWorldPlotView>(new UIWorldPlotModel(1));
        // Nine rounds of ten seconds keep the dialogue open for a minute and a half.
        for (var i = 0; i < 9; i++)
        {
            // A sign of life keeps the dialogue from turning its own pages.
            Game.Host.TurnWheel(Vector2.Zero, 1);
            Game.Play(10);
        }

        Assert.Empty(born);
        // The same area and an index of -1 show that the fight neither moved on nor ran out of
        // time.
        Assert.Equal((area, -1), (Helper.AreaData, Helper.FailedIndex));

        Views.Close<UIWorldPlotView>();
        // Once the dialogue is closed the level must be winnable again, so the hold does not
        // outlast it.
        UntilNextLevel(winning: true);
    }

    // Coming this far at once unlocks everything, and the pop-ups of that would keep the main screen busy.
    private static bool ClearTheWayFor<TView>() where TView : UIBaseView
    {
        // Closes views only while the wanted one is absent and something else covers the main
        // screen, so it does not shut the view it waits for. It serves as a wait condition and
        // clears the way again at each check.
        if (!Views.PanelIsOpen<TView>() && !Views.IsAtMainViewScene())
        {
            UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        }

        return Views.PanelIsOpen<TView>();
    }

    private void UntilOpen<TView>() where TView : UIBaseView
    {
        Game.Until(Views.PanelIsOpen<TView>, typeof(TView).Name);
        // Half a second lets the view settle before a test taps it.
        Game.Play(0.5);
    }

    private void ReadStory()
    {
        // A line can take two taps, one to finish it and one to go on. The limit makes a story
        // without an end fail the assert below instead of looping forever.
        const int mostTaps = 12;
        UntilOpen<UIWorldPlotView>();
        for (var taps = 0; taps < mostTaps && Views.PanelIsOpen<UIWorldPlotView>(); taps++)
        {
            Game.Tap("UIWorldPlotView/Continue");
        }

        Assert.False(Views.PanelIsOpen<UIWorldPlotView>());
    }
}
