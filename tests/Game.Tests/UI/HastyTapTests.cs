/*
 * Compares what hurried tapping brings with what a single tap brings. For most ways through the
 * screens, OutcomeOf plays the same errand in a fresh game and sums up open views, a caption and
 * the balances as text, so equal texts mean equal results. Other tests cover the opposite case,
 * where repeated taps must count, as well as taps on a moving list and on the way into a fight.
 * BecomeRich supplies the wealth and the quiet main screen that these errands start from.
 */
using Game.Debug;
using Game.Modes.Arena;
using Game.Modes.Lord;
using Server.Lord;
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>Whoever taps twice, or in a burst, gets what one tap brings, whatever has come to lie under the finger meanwhile.</summary>
public sealed class HastyTapTests
{
    private const int Seasoned = 150;
    private const int Plenty = 100_000;

    /// <summary>
    /// A week after the stomp's week; games booted at this date can reach the sheep event's views.
    /// </summary>
    private static readonly DateTimeOffset SheepWeek = PurchaseEventTests.StompWeek.AddDays(7);

    /// <param name="way">Widgets to tap in turn, the last one hastily; the first may lie in a view that is open.</param>
    [Theory]
    [InlineData("UIActivityPlayView/Shop")]
    [InlineData("UIBlocWarMainView/Shop")]
    [InlineData("TabCastle FloorUnion QuickJoin UIUnionMainView/Shop")]
    [InlineData("TabCastle FloorStronghold hud_1/Add 100/Card Recall")]
    [InlineData("UICheckInView/Close")]
    [InlineData("UIDailyTaskView/Task1/Collect")]
    [InlineData("UIFishDailyTaskView/Swap")]
    [InlineData("UIManorChanceGPView/Card")]
    [InlineData("UIPrivilegeMainView/BuyGift")]
    [InlineData("UIPurchaseEventSheepSelectView/Start")]
    [InlineData("UIRankDetailView/Info/Head")]
    [InlineData("UIToyView/Summon")]
    public void ABurstDoesWhatOneTapDoes(string way)
    {
        // The single tap is the yardstick. The bursts are a double tap 0.4 seconds apart and eight
        // taps spread over 0.84 seconds.
        var once = OutcomeOf(way, taps: 1, interval: 0);
        Assert.Equal(once, OutcomeOf(way, taps: 2, interval: 0.4));
        Assert.Equal(once, OutcomeOf(way, taps: 8, interval: 0.12));
    }

    /// <summary>Whoever taps again because the next screen was slow to come spends nothing there, and gives up nothing collected.</summary>
    [Theory]
    [InlineData("TabCastle FloorUnion QuickJoin UIUnionMainView/Shop")]
    [InlineData("TabCastle FloorStronghold hud_1/Add 100/Card Recall")]
    [InlineData("UIPurchaseEventSheepSelectView/Start")]
    [InlineData("UIRankDetailView/Info/Head")]
    [InlineData("UITraitSaveView/Save Confirm UITraitSaveView/Save Confirm", true)]
    [InlineData("UITraitSaveView/Save Confirm UITraitSaveView/Load Confirm", true)]
    [InlineData("UIFishRestaurantView/Fill", true)]
    [InlineData("UIFishRestaurantView/Fill Feed", true)]
    public void ASlowSecondTapCostsNothing(string way, bool isCollector = false)
    {
        // Here the second tap comes after 0.6 or 1.1 seconds, when the next screen may already lie
        // under the finger.
        var once = OutcomeOf(way, taps: 1, interval: 0, isCollector);
        Assert.Equal(once, OutcomeOf(way, taps: 2, interval: 0.6, isCollector));
        Assert.Equal(once, OutcomeOf(way, taps: 2, interval: 1.1, isCollector));
    }

    [Theory]
    [InlineData("UIShopView/Buy")]
    [InlineData("UIArenaChallengeView/Act")]
    [InlineData("Growth101/Buy")]
    [InlineData("UILordHelpListView/Act")]
    public void ATapThatStopsAListPaysNothing(string way)
    {
        using var game = TestGame.Boot(SheepWeek);
        BecomeRich(game);
        // The pattern always matches and only names the first part; the lookup decides.
        // "UIShopView" is opened as a sample, while a name that is no view, such as "Growth101",
        // must already be on the screen.
        if (way.Split('/')[0] is var view && UIManager.GetInstance().Views.Names.Contains(view))
        {
            UIManager.GetInstance().OpenSample(view);
            game.Play(2);
        }

        Wallet.Gain(CURRENCY_TYPE_GOLD, OperationData.Create(1, 300), CurrencyObtainPass.Default);
        var (button, isClicked) = (game.Host.Require<Button>(way), false);
        button.Clicked.Add(() => isClicked = true);
        var list = button.GetAbove<ScrollView>()!;
        // Scrolls the button into the middle, so that the tap lands on it and not outside the
        // visible part of the list.
        list.Offset = list.OffsetCentering(button);
        game.Play(1);
        // Sets the list moving again after it has settled; the one step lets it move before the
        // finger comes down where the button now is.
        list.Velocity = new Vector2(0, 150);
        game.Host.Step();
        game.Host.TapHastily(button.WorldRect.Center);
        Assert.False(isClicked);
        // The list stands still now, so this tap must count. That shows that the motion, and not a
        // dead button, swallowed the first one.
        game.Host.Tap(button);
        Assert.True(isClicked);
    }

    [Theory]
    [InlineData("UITraitView/Roll")]
    [InlineData("UIFishbowlUpgradeView/Step")]
    public void EachTapOnWhatIsStillThereCounts(string way)
    {
        using var game = TestGame.Boot(SheepWeek);
        BecomeRich(game);
        UIManager.GetInstance().OpenSample(way.Split('/')[0]);
        game.Play(1);
        // The currency is known only once the view is open, and it may not be among those that
        // BecomeRich hands out.
        var currency = game.Host.Require<CostButton>(way).Currency;
        Give(currency, Plenty);
        var spent = new List<long>();
        foreach (var taps in (int[])[1, 2])
        {
            var before = Wallet.GetNumber(currency);
            game.Host.TapHastily(way, taps);
            game.Play(1);
            spent.Add(before - Wallet.GetNumber(currency));
        }

        // Two taps must cost exactly twice as much as one. The first part rules out 0 = 2 * 0,
        // which would hold if nothing was bought.
        Assert.Equal((true, 2 * spent[0]), (spent[0] > 0, spent[1]));
    }

    /// <summary>What has been collected makes room for the next, and whoever taps on collects that too.</summary>
    [Theory]
    [InlineData("UIActivityThemeRoleRisingStarView", "Activate")]
    [InlineData("UIIllustrationView", "LevelUp")]
    [InlineData("UILatestPassView", "Collect", "tasksTab")]
    [InlineData("UISystemOpenView", "Get")]
    public void EachTapOnARowOfRewardsCollectsOne(string view, string name, params string[] way)
    {
        using var game = TestGame.Boot();
        game.OwnEverything();
        UIManager.GetInstance().OpenSample(view);
        // Completes the pass's tasks so that their rows can be collected; without a current pass
        // there is nothing to do.
        foreach (var errand in LatestPassSystem.GetInstance().CurPassBundle?.Tasks ?? [])
        {
            AllTaskProxy.GetInstance().ExchangeTaskStatus(errand.taskModuleEnum, errand.taskID, TaskStatusEnum.Completed);
        }

        game.Play(1);
        game.TapInTurn(way);
        var collected = 0;
        // Counts by name rather than by button, because the next row to be collected may have a
        // button of its own.
        Button.AnyClicked += clicked => collected += clicked.Name == name ? 1 : 0;
        var buttons = game.Host.Require<Widget>(view).GetAllBelow<Button>().Where(button => button.Name == name);
        // The topmost row is where the next one moves up, so all three taps go to that single
        // place.
        game.Host.TapHastily(buttons.MinBy(static button => button.WorldRect.Y)!.WorldRect.Center, taps: 3);
        Assert.Equal(3, collected);
    }

    /// <summary>The second tap comes in the frame between the answer and the fight's replay.</summary>
    [Theory]
    [InlineData("pvpfight", "UIArenaChallengeView/Act")]
    [InlineData("lordfight", "UILordPlayerInfoView/Act")]
    public void ATapOnTheWayIntoAFightStartsNoOther(string api, string button)
    {
        using var game = TestGame.Boot(SheepWeek);
        BecomeRich(game);
        ArenaProxy.GetInstance().Data.FirstLogin = LordProxy.GetInstance().Data.FirstLogin = false;
        var me = long.Parse(User.UserID);
        // Picks the first neighbour that has no lord, for the fight over lordship.
        var free = game.Network.Backend.Get<LordStore>().Visit(
            me, (realm, _) => realm.Near(me, other => realm.LordOf(other) == 0).First());
        UIManager.GetInstance().Open<UIArenaChallengeView>();
        if (api == "lordfight")
        {
            LordProxy.GetInstance().ShowRelation(new ServerRank { Uid = $"{free}" });
        }

        game.Play(2);
        var place = game.Host.Require<Widget>(button).WorldRect.Center;
        // Posts the second tap from within the message that starts the way into the story, the
        // narrow moment in which the old button might still react.
        MSG_GAMESTATE_GOTO_STORY.Listen(SingletonManager.GameScope, _ =>
        {
            Input.Post(new InputEvent(InputKind.PointerDown, place));
            Input.Post(new InputEvent(InputKind.PointerUp, place));
        });
        game.Host.TapHastily(place);
        game.UntilState(GAME_STATE_STORY);
        game.Play(2);
        // Counts the requests sent to the server, since a second fight could start without any
        // trace on the screen.
        Assert.Equal(1, game.Network.Requests.Count(request => request == api));
    }

    /// <summary>
    /// Each call boots its own game, so that nothing bought in one run can affect the next. All
    /// widgets but the last are tapped once, and only the last gets the burst.
    /// </summary>
    private static string OutcomeOf(string way, int taps, double interval, bool isCollector = false)
    {
        using var game = TestGame.Boot(SheepWeek);
        if (isCollector)
        {
            game.OwnEverything();
        }

        BecomeRich(game);
        var widgets = way.Split(' ');
        // Only a path with a slash names a view to open. A plain name such as "TabCastle" is
        // tapped on the main screen.
        if (widgets[0].Split('/') is [var view, _, ..])
        {
            UIManager.GetInstance().OpenSample(view);
            game.Play(1);
        }

        game.TapInTurn(widgets[..^1]);
        game.Play(1);
        game.Host.TapHastily(widgets[^1], taps, interval);
        // Subtracts the time set aside for the taps, so that runs last about equally long: eight
        // taps at 0.12 leave 3.04 seconds. Otherwise anything that grows with time could make the
        // balances differ.
        game.Play(4 - (taps * interval));
        // The last widget may have gone with its view; an empty caption then stands for it.
        var caption = game.IsShown(widgets[^1]) ? game.TextOf(widgets[^1]) : "";
        var balances = CURRENCY_TYPE_LONG_COUNT_GROUP.Select(currency => $"{currency}:{Wallet.GetNumber(currency)}");
        return string.Join(' ', [.. UIManager.GetInstance().ActiveViews.Select(open => open.UIName), caption, .. balances]);
    }

    private static void BecomeRich(TestGame game)
    {
        FastForward.PastLevel(Seasoned);
        SystemManagement.GetInstance().OpenSystemByGM();
        TestGame.PauseFight();
        foreach (var currency in CURRENCY_TYPE_LONG_COUNT_GROUP)
        {
            Give(currency, Plenty);
        }

        // Gives pop-ups caused by the new level and riches time to line up before they are
        // discarded, so that none appears in the middle of an errand.
        game.Play(2);
        UIManager.GetInstance().ClearPopupCache();
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        game.Play(1);
    }
}
