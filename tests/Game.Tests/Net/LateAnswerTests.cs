/*
 * Plays the game against a server whose replies come late, in another order or not at all, and
 * checks that the player gets out of each wait and that no cost or gain is booked twice. The
 * tables Ways and Crossings hold delegates that run inside the two theories, after the constructor
 * has brought the game to a state in which they work. Delays go through HeldAnswers into
 * Game.Network.Overrides. A request picks up its delay when it is sent, so clearing the overrides
 * frees later requests and leaves those under way waiting.
 */
using Game.Modes.Arena;
using Game.Modes.BlocWar;
using Game.Modes.Lord;
using Game.Modes.StarryBase;
using Game.Modes.Urban;
using Game.Union;
using Server.Lord;
using Server.StarryBase;
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>What players meet with whose server answers slowly, out of order or not at all.</summary>
public sealed class LateAnswerTests : ContestTest
{
    // Its screens simply stay as they are.
    private const string Silent = "a union";

    // What is asked on the way, what the player does, and what they come to see.
    private static readonly Dictionary<string, (string Api, Action Go, Func<TestGame, bool> HasCome)> Ways = new()
    {
        [Silent] = ("getunioninfo", () => UnionProxy.GetInstance().Enter(), _ => Views.PanelIsOpen<UIUnionAddView>()),
        ["the lords"] = ("slavelist", () => Lord.Enter(() => { }), _ => Views.PanelIsOpen<UILordMainView>()),
        ["players to conquer"] = ("conquerablelist", () => Lord.OnGetSlave(), _ => Views.PanelIsOpen<UILordPlayerListView>()),
        ["the arena's ladder"] = ("pvprank", Reopen<UIArenaRankView>, game => game.IsShown("UIArenaRankView/Ladder")),
        ["the arena's rivals"] = ("pvpfightlist", Reopen<UIArenaChallengeView>, game => game.IsShown("UIArenaChallengeView/Act")),
        ["the star map"] = (
            "refreshseize", () => StarryBaseSystem.GetInstance().OpenStarryBaseMainView(), game => game.StateId == GAME_STATE_STARRY_BASE),
        ["the war"] = ("blocWarInfo", UIBlocWarEntryView.OnClickEntryButton, _ => Views.PanelIsOpen<UIBlocWarRandomGroupView>()),
        ["a leaderboard"] = (
            "stagerank",
            () => Reopen<UICommonPvpRankView>(new UIRankModel(RankType.STAGE)),
            game => game.IsShown("UICommonPvpRankView/Own")),
        ["a war fight's end"] = (
            "blocWarReport",
            () =>
            {
                // NobodyWaitsInVain walks this way twice. While the report's key is 0, a fight is
                // ended with a score of 30; once the first, unanswered try has left a key,
                // SetRoles is called instead of ending another fight.
                War.JoinCurrent();
                if (War.Data.Report.Key == 0)
                {
                    War.BattleResult(score: 30);
                }
                else
                {
                    War.SetRoles([RoleProxy.GetInstance().CurrentRoleID]);
                }
            },
            _ => War.Data.HighestScore > 0),
        ["a letter's goods"] = (
            "mailoperate", () => MailDataProxy.GetInstance().TryReceiveMails(["welcome"]),
            _ => MailDataProxy.GetInstance().GetMail("welcome") is { HasReceivedReward: true }),
    };

    // What the player does, what the game looks at meanwhile, and what it must cost or bring once.
    private static readonly Dictionary<string, Crossing> Crossings = new()
    {
        ["a dear drumming"] = new("signinboss", "bossinfo")
        {
            Prepare = _ => UnionProxy.GetInstance().ReqQuickAddUnion(),
            Do = () => UnionBossProxy.GetInstance().ReqSign(VipSign: true, static _ => { }),
            Look = () => UnionBossProxy.GetInstance().ReqBossInfo(),
            Currency = () => UnionBossProxy.VipSignCostID,
            Change = () => -UnionBossProxy.VipSignCostNum,
            IsTriedAgain = true,
        },
        ["a call for help"] = new("seekforhelp", "slavelist")
        {
            Prepare = test => test.Game.Network.Backend.Get<LordStore>().Visit(test.Me, (realm, _) =>
            {
                // Written straight into the server's store: the first neighbour without a lord
                // wins a conquest over the player, who then has a lord to call for help against.
                realm.Conclude(realm.Near(test.Me, other => realm.LordOf(other) == 0).First(), test.Me, AttackType.conquer, won: true);
                return 0;
            }),
            Do = () => Lord.ReqHelp(UILordHelpView.Offer.Currency, UILordHelpView.Offer.Count, static () => { }),
            Look = () => Lord.ReqLordInfo(User.UserID),
            Currency = () => UILordHelpView.Offer.Currency,
            Change = () => -UILordHelpView.Offer.Count,
        },
        ["a donation to the war"] = new("blocWarAddExp", "blocWarInfo")
        {
            Prepare = test =>
            {
                // The view comes last, since Do raises the button inside it and needs it open. The
                // pauses let the answers about the war and the fight arrive before that.
                War.JoinCurrent();
                War.ReqBlocInfo(Assert.True);
                test.Game.Play(1);
                War.BattleResult(score: 30);
                test.Game.Play(1);
                Views.Open<UIBlocWarDevelopView>();
            },
            Do = () => ((Button)Views.GetPanelView<UIBlocWarDevelopView>().Root!.Require<Widget>("UpgradeBtn")).Clicked.Raise(),
            Look = () => War.FetchPotions(),
            Currency = () => CURRENCY_TYPE_BLOCWAR_EXP_COIN,
            Change = () => -1,
        },
        ["the gold of a star"] = new("settlement", "refreshseize")
        {
            Prepare = test =>
            {
                // The star is held for a while before the deed, so that ending the occupation has
                // a score to pay out.
                test.EnterStarMap();
                StarryBaseNetWorkHelper.Request_holdstar(Map.SearchResult(4)[0], static _ => { });
                test.Game.Play(1);
                test.Sleep(3);
            },
            Do = () => UIStarryBaseStarPresenter.EndOccupation(Map.GetPlayerInfoModel()),

            // The map looks at its room by itself.
            Look = static () => { },
            Currency = () => CURRENCY_TYPE_STARRY_BASE_GOLD,
            Change = () => Map.GetPlayerInfoModel().Score,
        },
    };

    /// <summary>
    /// Each Delay wraps the override already there. Both waits then start with the request, and the
    /// longer one decides when the reply arrives.
    /// </summary>
    private readonly HeldAnswers _answers;

    /// <summary>
    /// The order matters: time moves on first, then the big map is opened and played, and only then
    /// are the views closed. Toasts are cleared last, because NobodyWaitsInVain takes any toast as
    /// the message about a missing answer.
    /// </summary>
    public LateAnswerTests()
    {
        // A war and a season run from Tuesday on.
        Sleep(72);
        Game.OwnEverything();
        Views.Open<UIBigMapView>();
        Game.Play(3);
        StarryBaseProxy.GetInstance().Data.AlreadyDisplayedRandomView = true;
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        Game.Play(1);
        Toasts.Clear();
        _answers = new(Game);
    }

    public static TheoryData<string> Places => [.. Ways.Keys];

    public static TheoryData<string> Deeds => [.. Crossings.Keys];

    /// <summary>
    /// Fetched at each use, as the static tables outlive a single test and a stored instance would
    /// too.
    /// </summary>
    private static LordProxy Lord => LordProxy.GetInstance();

    private static BlocWarProxy War => BlocWarProxy.GetInstance();

    private static StarryBaseSystem Map => StarryBaseSystem.GetInstance();

    /// <summary>
    /// The server's stores take the player's id as a number, the client keeps it as text.
    /// </summary>
    private long Me => long.Parse(User.UserID);

    /// <summary>
    /// First the answer never comes: after 12 seconds the goal must not be reached, neither the
    /// mask nor the cut scene may still cover the screen, and a toast must have appeared, except
    /// for the silent way. Then the same way is tried again with a slow answer and has to succeed.
    /// </summary>
    [Theory]
    [MemberData(nameof(Places))]
    public void NobodyWaitsInVain(string place)
    {
        var (api, go, hasCome) = Ways[place];
        _answers.Delay(api, double.PositiveInfinity);
        go();
        Game.Play(12);
        Assert.False(hasCome(Game) || Views.PanelIsOpen<UITopMaskView>() || Views.PanelIsOpen<UICutSceneView>());
        Assert.True(Toasts.Count > 0 || place == Silent);

        // Without this the new delay would wrap the endless one, and the second try would wait for
        // good as well.
        Game.Network.Overrides.Remove(api);
        _answers.Delay(api, 2);
        Game.Host.TapHastily(Vector2.Zero);
        go();
        // Of these 6 seconds the held answer takes 2; the rest is for the screen to open.
        Game.Until(() => hasCome(Game), place, limitSeconds: 6);
    }

    /// <summary>
    /// Covers two orders of replies. With IsTriedAgain, a look sent before the deed is answered
    /// after it and shows a state without the deed, so the deed is tried once more and must not
    /// cost again. Otherwise the deed's own reply is held back, and a newer look reports a server
    /// state that already includes it. In both cases the balance may move by one Change.
    /// </summary>
    [Theory]
    [MemberData(nameof(Deeds))]
    public void ADeedIsBookedOnceWhateverALookSaysMeanwhile(string deed)
    {
        var crossing = Crossings[deed];
        crossing.Prepare(this);
        Game.Play(2);
        // Currency and Change are read only now, because some of their values exist only after
        // Prepare.
        var currency = crossing.Currency();
        Wallet.ResetValue(currency);
        if (crossing.Change() < 0)
        {
            // A cost needs something to be paid from. A gain, such as the gold of a star, starts
            // without a gift.
            Give(currency, 100);
        }

        var before = Balance(currency);
        if (crossing.IsTriedAgain)
        {
            // The old look comes after the answer.
            _answers.Delay(crossing.LookApi, 3);
            // The look must leave before the deed, or its reply would already include it. Its 3
            // seconds end within the 4 that are played below.
            crossing.Look();
            crossing.Do();
            Game.Play(4);
            // Lifts the delay, so that the second try and the last look are answered without it.
            Game.Network.Overrides.Clear();
            crossing.Do();
        }
        else
        {
            // The new look comes before the answer.
            _answers.Delay(crossing.Api, 6);
            crossing.Do();
            Game.Play(0.5);
        }

        crossing.Look();
        // Long enough for the held reply: half a second of its 6 has passed, so it arrives about
        // 5.5 seconds into these 8.
        Game.Play(8);
        // Change is asked again here, so for the star it is the score after the settlement. For
        // the donation it is -1: the balance must end one below the earlier one, not two.
        Assert.Equal(before + crossing.Change(), Balance(currency));
    }

    /// <summary>
    /// First the map is closed while a star's answer is under way, and that answer must not open
    /// the star's view over the level. Then an opening of the map that is never answered has to end
    /// by itself and leave the map free to be entered.
    /// </summary>
    [Fact]
    public void AStarOpensOnlyOverItsMapWhichCanBeEnteredAgainMeanwhile()
    {
        EnterStarMap();
        var star = Map.SearchResult(4)[0];
        Map.LookAtStar(star);
        Game.Play(1);
        _answers.Delay("refreshseize", 3);
        Tap($"Star{star}");
        Tap("UIStarryBaseMainView/Close");
        Game.UntilState(GAME_STATE_LEVEL);
        Game.Play(3);
        Assert.False(Views.PanelIsOpen<UIStarryBaseStarView>());

        _answers.Delay("refreshseize", double.PositiveInfinity);
        Map.OpenStarryBaseMainView();
        Game.Play(1);
        // The request has left during the second before, so it stays unanswered; only later ones
        // reach the server without delay.
        Game.Network.Overrides.Clear();
        // With the second already played, the cut scene has to be gone within 12 seconds of the
        // request.
        Game.Until(() => !Views.PanelIsOpen<UICutSceneView>(), "the end of the wait", limitSeconds: 11);
        EnterStarMap();
    }

    [Fact]
    public void AnOldAnswerDoesNotBringAUnionBackThatWasLeft()
    {
        var union = UnionProxy.GetInstance();
        Give(CURRENCY_TYPE_BLUE_DIAMOND, 500);
        union.ReqCreatUnion("Mine", 1);
        Game.Until(() => union.IsInUnion);
        // The reply is due 12 seconds after the request. The player leaves after 10.5, so it
        // arrives 1.5 seconds later, within the 4 that follow, and must not restore the
        // membership.
        _answers.Delay("modunionnotice", 12);
        union.SetIcon(2);
        Game.Play(10.5);
        union.RequestUnionQuit();
        Game.Play(4);
        Assert.False(union.IsInUnion);
    }

    [Fact]
    public void ALoginSoonKnowsWhatIsGoingOnAlsoFromASlowServer()
    {
        UnionProxy.GetInstance().ReqQuickAddUnion();
        Game.Play(1);
        AccountSDKProxy.GetInstance().Logout(forBind: false);
        Game.Until(() => Game.IsShown("UICommonPopupTipsView"));
        Game.Play(1);
        Tap("UICommonPopupTipsView/Confirm");
        Game.UntilState(GAME_STATE_LOGIN);
        // The requests so far, from the start and the first login, tell which APIs to slow down.
        // Delay changes only the overrides, so the list stays unchanged during the loop.
        foreach (var api in Game.Network.Requests.Distinct())
        {
            _answers.Delay(api, 2);
        }

        Game.LogIn();
        // Waits add up when requests depend on one another: three in a row take 6 seconds.
        Game.Play(8);
        Assert.NotNull(StarryBaseProxy.GetInstance().Season);
        Assert.NotNull(UnionBossProxy.GetInstance().UnionBossData);
        Assert.False(Views.PanelIsOpen<UITopMaskView>());
    }

    /// <summary>
    /// The server reads its clock when asked, so a reply held for 8 seconds carries a time that is
    /// 8 seconds old. Comparing the lead over Time.RealTime before and after takes the 9 played
    /// seconds out of the sum.
    /// </summary>
    [Fact]
    public void ALateClockDoesNotSetTheGameBack()
    {
        _answers.Delay("getservertime", 8);
        var clock = ServerTimeManager.Instance;
        var ahead = clock.GetServerTicks_Seconds() - Time.RealTime;
        clock.UpdateServerTime();
        Game.Play(9);
        Assert.InRange(clock.GetServerTicks_Seconds() - Time.RealTime, ahead - 1, ahead + 1);
    }

    [Fact]
    public void TwoDeedsOnTheStarMapArePaidOnceWhicheverAnswerComesFirst()
    {
        // The last check compares the whole balance with the season's score, so older gold would
        // spoil it.
        Wallet.ResetValue(CURRENCY_TYPE_STARRY_BASE_GOLD);
        EnterStarMap();
        StarryBaseNetWorkHelper.Request_holdstar(Map.SearchResult(4)[0], static _ => { });
        Game.Play(1);
        _answers.Delay("settlement", 4);
        Sleep(24);
        // Shows only that the request has left. Its reply is still held, and the seizure below
        // falls into that gap.
        Game.Until(() => Game.Network.Requests.Contains("settlement"), "the end of the occupation");
        StarryBaseProxy.GetInstance().Data.PlayerData.RoleIDs_attack.Add(RoleProxy.GetInstance().CurrentRoleID);
        var holders = Map.SearchResult(2).ConvertAll(star => Map.GetPlayerInfo_StarID(star)!);
        UIStarryBaseStarPresenter.Seize_logic(holders.MinBy(holder => (OperationData)holder.RoleFightData)!, isDeductCoin: false);
        Game.Play(9);

        var season = Game.Network.Backend.Get<StarRoomStore>();
        // The expected sum comes from the server's store, as it depends on the settlement and on
        // how the seizure ends.
        Assert.Equal(season.Look(Me, season.Season.ConfigId)!.PlayerList[User.UserID].Score, Balance(CURRENCY_TYPE_STARRY_BASE_GOLD));
    }

    /// <summary>
    /// The first try is refused before it reaches the server, the second goes through. One of the
    /// two is by video, in either order, and that video has to cover the shield: the player ends up
    /// protected with as many tickets as before both tries.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AVideoPaysForOneShieldAlsoAfterOneThatNeverArrived(bool isVideoFirst)
    {
        EnterStarMap();
        var star = Map.SearchResult(4)[0];
        StarryBaseNetWorkHelper.Request_holdstar(star, static _ => { });
        Game.Play(1);
        var tickets = Balance(CURRENCY_TYPE_STARRY_BASE_SHIELD);
        Game.Network.Overrides["openshield"] = TestNetwork.Refusal;
        UIStarryBaseStarPresenter.TurnOnShield_logic(star, static () => { }, isDeductCoin: !isVideoFirst);
        Game.Play(0.2);
        Game.Network.Overrides.Clear();
        UIStarryBaseStarPresenter.TurnOnShield_logic(star, static () => { }, isDeductCoin: isVideoFirst);
        Game.Play(6);
        Assert.Equal((true, tickets), (Map.GetPlayerInfoModel().IsProtect, Balance(CURRENCY_TYPE_STARRY_BASE_SHIELD)));
    }

    [Fact]
    public void AChapterPackageIsNotSoldBeyondItsLimit()
    {
        var shop = CityWarChapterPackageSystem.GetInstance();
        // With a limit of 1, a single purchase uses the package up.
        var package = CityWarChapterPackageSystem.PackagesOf(101).First(package => package.limitTimes == 1);
        shop.ChangeUser();
        _answers.Delay("warshopinfo", 3);
        Views.Open<UICityWarChapterPackageView>();
        Game.Play(1);
        Tap($"Package{package.id}/Take");
        // One second in, the answer with the counts is still under way, so the tap may not open
        // the till yet. It opens once the 3 seconds are over.
        Assert.False(Views.PanelIsOpen<UITillView>());
        Game.Play(2.5);
        Assert.True(Views.PanelIsOpen<UITillView>());

        // Its answer is from before the purchase.
        shop.Request_CityWarChapterPackage();
        PlayMoneyTill.GetInstance().Pay();
        Game.Play(7);
        // The late reply still counts one purchase as left; taking it over would bring back 1.
        Assert.Equal(0, shop.TimesLeft(package));
    }

    private void EnterStarMap()
    {
        Map.OpenStarryBaseMainView();
        Game.UntilState(GAME_STATE_STARRY_BASE);
        Game.Play(1);
    }

    private static void Reopen<T>() where T : UIBaseView => Reopen<T>(null);

    /// <summary>
    /// Closing first makes the view open anew, so a second try asks the server again.
    /// </summary>
    private static void Reopen<T>(UIModel? model) where T : UIBaseView
    {
        Views.Close<T>();
        Views.Open<T>(model);
    }

    /// <summary>
    /// Api is the request of the deed, LookApi that of the look. A run delays just one of them:
    /// LookApi if IsTriedAgain is set, otherwise Api.
    /// </summary>
    private sealed record Crossing(string Api, string LookApi)
    {
        public required Action<LateAnswerTests> Prepare { get; init; }
        public required Action Do { get; init; }
        public required Action Look { get; init; }
        public required Func<int> Currency { get; init; }
        /// <summary>
        /// Negative for a cost, positive for a gain. It is called before and after the deed, so it
        /// must not change anything itself.
        /// </summary>
        public required Func<long> Change { get; init; }

        /// <summary>After an old look, which offers it again.</summary>
        public bool IsTriedAgain { get; init; }
    }
}
