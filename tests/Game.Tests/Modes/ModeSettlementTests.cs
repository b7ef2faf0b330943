using Game.Debug;
using Game.Modes.Urban;
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>Every level type beside the main line, entered by tapping and played against its real mode and the real server.</summary>
public sealed class ModeSettlementTests() : LevelTest(Tuesday)
{
    private const int Veteran = 150;

    // A day on which the bloc war and a constellation's tower are open.
    private static readonly DateTimeOffset Tuesday = new(2027, 3, 30, 12, 0, 0, TimeSpan.Zero);

    private static readonly Vector2 BesideAnyWindow = new(20, 300);

    private static readonly string[] StripParts = ["Name", "Progress", "TimeBar", "Damage", "Detail", "Score", "Clock", "Map"];

    private ModeLevel _mode = null!;
    private int _street;
    private string _strengthBefore = "";
    private List<int> _judged = [];
    private int _taps = 1;
    private double _slowly;

    public enum Moment
    {
        Fight,
        Judgement,
        Reward,
    }

    public static TheoryData<int, bool> Outcomes => Cross(ModeLevel.All.Keys, [true, false]);

    public static TheoryData<int, double> Paces => Cross(ModeLevel.All.Keys, [0, 0.8]);

    public static TheoryData<int, Moment> Interruptions =>
        Cross(ModeLevel.All.Values.Where(mode => mode.Earned != null).Select(mode => mode.Type), Enum.GetValues<Moment>());

    // The fair is left by its own button, and the farewell to a land cannot be left.
    public static TheoryData<int> Retreats => [.. ModeLevel.All.Keys.Except([LEVEL_TYPE_ACTIVITY_THEME, LEVEL_TYPE_ANNIHILATION])];

    private (OperationData Earned, int Keys) Books => (_mode.Earned?.Invoke() ?? OperationData.Zero, _mode.Keys?.Invoke() ?? 0);

    [Theory]
    [MemberData(nameof(Outcomes))]
    public void AModesLevelShowsItsStripIsBookedOnceAndLeadsBack(int type, bool isWon)
    {
        Enter(type);
        var before = Books;
        Assert.Equal(_mode.Strip, string.Join(' ', StripParts.Where(IsOnStrip)));

        Decide(isWon);
        Assert.Equal(isWon ? _mode.Freezes.OnWin : _mode.Freezes.OnLoss, IsFrozen);
        Follow(isWon ? _mode.AfterWin : _mode.AfterLoss);

        // Between the steps of an assault, and on the way to the next land, the level waits for the player.
        var waits = isWon && type is LEVEL_TYPE_ASSAULTSLIME or LEVEL_TYPE_ANNIHILATION;
        Game.Until(
            () => Game.StateId == _mode.Home && (_mode.Home != GAME_STATE_LEVEL || waits || Helper.CurrentEpisodeID == _street),
            "the way back",
            limitSeconds: 3);
        Game.Play(0.5);
        AssertBooked(before, isPaid: isWon || _mode.IsScored);
        Assert.Equal([isWon ? LEVEL_ARE_JUDGE_SUCCESS : LEVEL_ARE_JUDGE_FAIL], _judged);
        Assert.False(Game.IsShown("Team/Exit") || Game.IsShown("UIDungeonRunningView/Exit") || Game.IsShown(nameof(UITopMaskView)));
    }

    // A slow second tap on the way there may close a window again, but the one on the last button must not end the fight.
    [Theory]
    [MemberData(nameof(Paces))]
    public void WhoeverTapsInBurstsOrTwiceGetsIntoTheFightAndStaysThere(int type, double slowly)
    {
        (_taps, _slowly) = (slowly > 0 ? 1 : 8, slowly);
        Enter(type);
        Assert.Equal(type, LevelCatalogue.TypeOf(Helper.CurrentEpisodeID));
        Assert.False(Game.IsShown("UIInfoConfirmView") || Game.IsShown("UITopMaskView"));
    }

    [Theory]
    [MemberData(nameof(Interruptions))]
    public void ClosingTheGameLosesNoRewardGrantsNoneTwiceAndStartsOnTheMainLine(int type, Moment moment)
    {
        Enter(type);
        var before = Books;
        if (moment != Moment.Fight)
        {
            Decide(isWon: true);
        }

        if (moment == Moment.Reward)
        {
            Reach(_mode.AfterWin.Split(' ')[0]);
        }

        var atClosing = Books;
        Game.Restart();
        TestGame.PauseFight();
        Game.Play(5);

        Assert.Equal((GAME_STATE_LEVEL, _street), (Game.StateId, Helper.CurrentEpisodeID));
        AssertBooked(before, isPaid: moment != Moment.Fight);

        // Only the raids pay later, once the server has answered.
        if (type is not (LEVEL_TYPE_UnionBoss or LEVEL_TYPE_BlocWar) || moment != Moment.Judgement)
        {
            Assert.Equal((atClosing.Earned.ToString(2), atClosing.Keys), (Books.Earned.ToString(2), Books.Keys));
        }
    }

    [Theory]
    [MemberData(nameof(Retreats))]
    public void GivingUpCostsAndEarnsNothing(int type)
    {
        Enter(type);
        var before = Books;

        Game.Tap("Exit");
        Game.Play(0.5);
        if (Game.IsShown("UIInfoConfirmView/Confirm"))
        {
            Game.Tap("UIInfoConfirmView/Confirm");
        }

        Game.Play(3);
        Assert.Equal((_mode.Home, false), (Game.StateId, Game.IsShown("Team/Exit")));
        AssertBooked(before, isPaid: false);
        if (_mode.Home == GAME_STATE_LEVEL)
        {
            UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
            Game.Play(1);
            Assert.Equal((_street, true), (Helper.CurrentEpisodeID, Game.IsShown(nameof(UITopBarView))));
        }
    }

    [Theory]
    [InlineData(LEVEL_TYPE_ASSAULTSLIME)]
    [InlineData(LEVEL_TYPE_CONSTELLATION_TOWER)]
    public void WhatATeamIsLentForAFightIsNeitherKeptNorShownAsAGain(int type)
    {
        Game.OwnEverything();
        Enter(type);
        Decide(isWon: false);
        Follow(_mode.AfterLoss);
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        Game.Until(() => Helper.CurrentEpisodeID == _street, "the street");
        Game.Play(1);
        Assert.Equal((_strengthBefore, false), (Strength, UIManager.GetInstance().PanelIsOpen<UIIntensifyFCView>()));
    }

    [Fact]
    public void ABossReportThatTheServerNeverHeardIsPaidOnceAfterARestart()
    {
        Enter(LEVEL_TYPE_UnionBoss);
        Game.Network.Overrides["challengeboss"] = TestNetwork.Refusal;
        Decide(isWon: false);
        Game.Play(2);
        Assert.True(Books.Earned.IsZero);

        Game.Restart();
        Reach("UIUnionBossResultView/Confirm");
        var paid = Books.Earned;
        Game.Restart();
        Game.Play(3);

        Assert.Equal((false, paid), (paid.IsZero, Books.Earned));
    }

    [Fact]
    public void AChapterBattleWonJustBeforeClosingStillClearsItsPatrol()
    {
        Enter(LEVEL_TYPE_CITYWAR);
        var before = Books;
        Decide(isWon: true);
        var patrol = UrbanActivatingChapterProxy.GetInstance().Data.BeatenItemID;

        Game.Restart();
        UIManager.GetInstance().Open<UIUrbanChapterInfoView>(new UIUrbanChapterInfoModel(UrbanConstants.FirstChapter, isInChapter: false));
        Follow("UIUrbanChapterInfoView/Continue UICityWarMainView/Roles");

        Assert.Null(CityWarScene.GetInstance().Visit!.itemManager.GetItem(patrol));
        Assert.Equal(before.Earned + OperationData.One, Books.Earned);
    }

    [Theory]
    [InlineData(LEVEL_TYPE_GOLDCOIN, "UIBlessingBuffView", 106)]
    [InlineData(LEVEL_TYPE_TOWER, "UIRoleView", 202)]
    [InlineData(LEVEL_TYPE_ENDLESS_DUNGEON, "UIRoleView", 202)]
    [InlineData(LEVEL_TYPE_CITYWAR, "UIRoleView", 202)]
    public void AdviceThatIsFollowedAfterADefeatArrivesAndLeavesNoLevelBehind(int type, string view, int advice)
    {
        Enter(type);
        Decide(isWon: false);
        Reach("UIChallengeFailedView/Close");
        var window = UIManager.GetInstance().GetPanelView<UIChallengeFailedView>();
        Assert.Equal(2, window.Model.FindShelves().Count);

        Game.Host.Tap(window.Ui.Rows[window.Model.FindAdvice().FindIndex(row => row.ID == advice)].Root.Require<Button>("Go"));

        Reach(view);
        Assert.Equal((GAME_STATE_LEVEL, _street), (Game.StateId, Helper.CurrentEpisodeID));
    }

    private static string Strength => $"{PropertyManager.GetInstance().CurrentMainRoleProperty}";

    private static bool IsFrozen => Units.GetAllSprites().All(unit => unit.graphic.Figure is null or { Speed: 0 });

    private static TheoryData<int, T> Cross<T>(IEnumerable<int> types, T[] cases)
    {
        var rows = new TheoryData<int, T>();
        foreach (var type in types)
        {
            Array.ForEach(cases, each => rows.Add(type, each));
        }

        return rows;
    }

    private bool IsOnStrip(string part) => Game.Host.FindWidget($"UILevelMsgView/Strip/{part}") is not (null or Label { Text: "" });

    private void AssertBooked((OperationData Earned, int Keys) before, bool isPaid)
    {
        Assert.Equal(isPaid && _mode.Earned != null, Books.Earned > before.Earned);
        Assert.Equal(before.Keys - (isPaid && _mode.Keys != null ? 1 : 0), Books.Keys);
    }

    private void Enter(int type)
    {
        _mode = ModeLevel.All[type];
        FastForward.PastLevel(Veteran);
        TestGame.PauseFight();
        Game.Play(2);
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();

        // A veteran's gold would swallow what a first dungeon pays.
        var wallet = Wallet;
        wallet.TrySpend(CURRENCY_TYPE_GOLD, wallet.GetBalance(CURRENCY_TYPE_GOLD), CurrencyObtainPass.GM);

        // Once its guide has been seen, the defeat window waits its turn among the pop-ups.
        TutorialProxy.GetInstance().SetCompletionCount(UIChallengeFailedView.ForceTutorialID);
        _mode.Prepare?.Invoke();
        _street = Helper.CurrentEpisodeIDOfMainType;
        _strengthBefore = Strength;

        // The street would earn gold and diamonds of its own.
        MSG_LEVEL_STAGE_PREPARE.Listen(SingletonManager.GameScope, levelID =>
        {
            if (_mode.Earned != null && LevelCatalogue.TypeOf(levelID) == LEVEL_TYPE_MAIN)
            {
                TestGame.PauseFight();
            }
        });
        var hasBegun = false;
        MSG_LEVEL_STAGE_UPDATE.Listen(SingletonManager.GameScope, (levelID, stage) =>
            hasBegun |= stage == LEVEL_ARE_STAGE_COMMENCES && LevelCatalogue.TypeOf(levelID) == type);
        _judged = Record<int>((scope, add) => MSG_EPISODE_JUDGE.Listen(scope, (_, judge) => add(judge)));
        Follow(_mode.WayIn);
        Game.Until(() => hasBegun, "the fight", limitSeconds: 10);
        Game.Host.Step(2);
    }

    private void Decide(bool isWon)
    {
        if (_mode.Strip.Contains("Damage"))
        {
            Game.Until(() => RocketInstanceAwardCalculate.GetInstance().awardBoxCount > 1, "a broken stage", limitSeconds: 25);
        }

        // A raid's target cannot be felled, so only the clock or the team's fall ends it.
        if (isWon && _mode.IsScored)
        {
            MSG_LEVEL_JUDGE.Post(Helper.CurrentEpisodeID, LEVEL_ARE_JUDGE_SUCCESS, LEVEL_ARE_JUDGE_SUCCESS_REASON_TIMEOUT);
        }

        Game.Until(
            () =>
            {
                if (_judged.Count == 0)
                {
                    Strike(isWon);
                }

                return _judged.Count > 0;
            },
            "the judgement",
            limitSeconds: 120);
    }

    private static void Strike(bool isWon)
    {
        if (isWon)
        {
            FellDefenders();
            return;
        }

        GameServer.GetInstance().SlimeProtagonist?.CurRoleSprite?.Hp = -1f;
    }

    private void Follow(string way)
    {
        var widgets = way.Split(' ');
        foreach (var widget in widgets[..^1])
        {
            if (widget == ModeLevel.Patrol)
            {
                WalkToPatrol();
                continue;
            }

            var target = Reach(widget);
            Game.Host.TapHastily(target.Name == "BG" ? BesideAnyWindow : target.WorldRect.Center, _taps, interval: 0.12);
            if (_slowly > 0 && widget == widgets[^2])
            {
                Game.Play(_slowly);
                Game.Host.TapHastily(target.WorldRect.Center);
            }
        }

        Reach(widgets[^1]);
    }

    /// <summary>Waits until a widget is there and can be used, and scrolls it into view.</summary>
    private Widget Reach(string path)
    {
        Game.Until(() => Game.Host.FindWidget(path) is not (null or Button { Interactable: false }), path, limitSeconds: 20);
        Game.Play(1);
        var widget = Game.Host.Require<Widget>(path);
        if (widget.GetAbove<ScrollView>() is { } list)
        {
            list.GlideTo(list.OffsetCentering(widget), 0.1f);
            Game.Play(0.3);
        }

        return widget;
    }

    private void WalkToPatrol()
    {
        Reach("UICityWarMainView/Board");
        var map = CityWarScene.GetInstance().Visit!;
        var patrol = map.itemManager.GetItems().First(item => item.Type == UrbanItemLogicType.NormalMonster);
        foreach (var cell in new[] { new HexCell(1, 7), patrol.Pos })
        {
            Game.Host.Tap(Game.Host.Require<CityWarBoard>("Board").PointOf(cell));
            Game.Until(() => !map.role.IsMoving, "the end of the walk");
            Game.Play(1);
        }
    }
}
