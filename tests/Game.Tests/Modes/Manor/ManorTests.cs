/*
 * Plays a weekly board game from start to finish through the running game: dice throws, squares
 * that pay or charge, houses, duels, a lottery, ladder battles and the closing of a week. A test
 * usually goes in through Enter, picks its square with LandOn, and then waits with AwaitBoard or
 * Await before it compares balances. The state under test sits in the saved record of the current
 * week, so Restart, Sleep and Game.Skip are used to show what survives a closed game or a new
 * week. LandOn only starts a move; asserting before one of the waits would read the state in the
 * middle of the walk.
 */
using Game.Modes.Manor;
using static Game.Config.GameConstants;
using Kind = Game.Modes.Manor.ManorItemLogicType;

namespace Game.Tests;

public sealed class ManorTests : GrowthTest
{
    private const int Coin = CURRENCY_TYPE_MANOR_COIN;
    private const int Dice = CURRENCY_TYPE_MANOR_DICE;

    public ManorTests() => Unlock(SystemIds.Contests, SystemIds.Manor);

    private static ManorProxy.Helper Period => ManorProxy.CurrentStorageHelper;

    /// <summary>
    /// Looked up anew on each use by the current activity, so after a week has passed it yields a
    /// different record. A test that wants to inspect the old week must keep the reference before
    /// it moves the clock.
    /// </summary>
    private static RTSManor Record => ManorProxy.GetInstance().Data.ManorDatas.Get(Period.ActivityID);

    private static ManorMapSystem Board => ManorMapSystem.GetInstance();

    [Fact]
    public void TheBannerLeadsToAFirstRollAHouseAnUpgradeAndBackToTheMap()
    {
        MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)MainTab.BigMap, null);
        Game.Play(1.5);
        Assert.True(ManorSystem.GetInstance().HasRedpoint);
        Game.Host.FindWidget("UIManorEntryView/Enter")!.Clicked.Raise();
        AwaitBoard();
        Assert.False(ManorSystem.GetInstance().HasRedpoint);

        Tap("Go");
        Await<UIManorBuildView>();
        // Other events are filtered out and the rest compared as a sequence, so the assertion
        // fails on a missing report, a doubled one or a swapped order.
        string[] reports = ["ManorMoney", "ManorEvent"];
        Assert.Equal(reports, Game.Events.Select(sent => sent.Name).Where(reports.Contains));
        Tap("Build", "House101", "Build");
        AwaitBoard();
        // One throw has taken one of the 20 dice, and the figure still stands on the square that
        // now holds the house.
        Assert.Equal((19, 100, 101), (Balance(Dice), Balance(Coin), Period.ItemAt(Period.GetRolePos())!.ConfigID));

        Give(Coin, 45);
        LandOn(Kind.Building);
        Await<UIManorBuildingDetailView>();
        Tap("Upgrade");
        AwaitBoard();
        // The upgrade uses up the whole balance while the week's total stays at 300: spending
        // lowers the purse and not the score.
        Assert.Equal((2, 0, 300), (ManorHelper.Buildings.Single().GetLevel(), Balance(Coin), Period.ManorCoinNum));
        Assert.False(Period.CanActOn(ManorHelper.Buildings.Single()));

        Tap("UIManorMainView/Close");
        Game.UntilState(GAME_STATE_LEVEL);
        Await<UIBigMapView>();
    }

    /// <summary>
    /// The power is read on the map before the board is entered and again once rivals exist. The
    /// inequality makes sure that the two measures of power differ here; without it the last
    /// assertion could pass on a hero for whom they coincide.
    /// </summary>
    [Fact]
    public void RivalsAreMatchedToThePowerOfTheHeroInTheStreet()
    {
        Game.OwnEverything();
        Views.Open<UIBigMapView>();
        var power = Player.GetInstance().PVPFightingCapacity;
        Enter();
        Game.Until(() => Period.ChallengeTargetDatas.Count() > 0, "rivals");
        Assert.NotEqual(power, Player.GetInstance().FightingCapacity.GetFCV());
        Assert.Equal(power, Player.GetInstance().PVPFightingCapacity);
    }

    [Fact]
    public void TheMultiplierRaisesGainsAndTheCostButNeitherTaxNorTheStartBonus()
    {
        Enter();
        // Switches to x2, so every landing below costs two dice.
        Tap("Odds");
        (Kind, long, long)[] landings =
        [
            (Kind.IndividualIncomeTax, 0, 18), (Kind.SocialWelfare, 400, 16), (Kind.IndividualIncomeTax, 300, 14),
            (Kind.StartingPoint, 600, 12), (Kind.Parking, 600, 14),
        ];
        foreach (var (kind, coins, dice) in landings)
        {
            LandOn(kind);
            AwaitBoard();
            Assert.Equal((coins, dice), (Balance(Coin), Balance(Dice)));
        }
    }

    /// <summary>
    /// A prize is noted in Record.Owed as soon as the square is reached, and reaches the purse when
    /// all safes are open or when the board is entered again. Opening one safe therefore leaves the
    /// balance at 0.
    /// </summary>
    [Fact]
    public void APrizeThatWasNotRevealedIsPaidOnceAfterARestart()
    {
        Enter();
        LandOn(Kind.Bank);
        Await<UIManorBankGPView>();
        var prize = Record.Owed[Coin];
        Tap("Safe0");
        Assert.Equal(0, Balance(Coin));

        Restart(hoursAway: 0);
        Enter();
        Assert.Equal(prize, Balance(Coin));
        LandOn(Kind.Bank);
        Await<UIManorBankGPView>();
        // Owed now holds the second prize alone. Adding it to the first gives the exact sum
        // expected at the end, so a first prize that was paid twice would show.
        prize += Record.Owed[Coin];
        // The number of safes is read from the open view, because the turn ends only after all of
        // them have been tapped.
        Tap([.. Enumerable.Range(0, Views.GetPanelView<UIManorBankGPView>().Model.Prizes.Count).Select(index => $"Safe{index}")]);
        AwaitBoard();
        Assert.Equal(prize, Balance(Coin));
    }

    [Fact]
    public void TheLastDieBringsThePacksAndAfterwardsAVideoPaysDice()
    {
        Enter();
        // Leaves one die of the 20, which the next landing spends. The shop popup is the sign that
        // the dice have run out.
        ManorPurse.Pay(Dice, -19);
        LandOn(Kind.IndividualIncomeTax);
        Await<UIShopShelfPopupView>();
        Views.GetPanelView<UIShopShelfPopupView>().Dismiss();
        // The popup must be gone before the video button can be used; the five dice are then
        // counted from an empty stock.
        Game.Play(1);
        Game.WatchVideo("Go");
        Assert.Equal(5, Balance(Dice));
    }

    [Fact]
    public void ABoostFliesToAHouseAndRaisesItsNextRentOnce()
    {
        Enter();
        var house = ManorHelper.Build(Period.ItemsOf(Kind.BaseBuilding).First(), Rows<ManorBuildingGrade>.Get(102));
        // The plain rent is taken before the boost, as the base for both later comparisons. A
        // boost of 20 multiplies it by 1 + 20 = 21.
        var rent = ManorHelper.TryGetArriveOutput(house).Count;
        var boost = LandOn(Kind.SuperDoubling);
        // LandOn has only started the walk, so the value set here is the one picked up when the
        // figure arrives.
        var value = boost.SuperDoubling = 20;
        AwaitBoard();
        Assert.Equal((value, rent * (1 + value)), (house.SuperDoubling, ManorHelper.TryGetArriveOutput(house).Count));
        Assert.Equal($"{rent * (1 + value)}", Game.TextOf($"Square{house.X}_{house.Y}/Amount"));

        LandOn(Kind.Building);
        Await<UIManorBuildingDetailView>();
        // Arriving at the house pays the boosted rent and sets its boost back to 0, so a later
        // visit would earn the plain rent again.
        Assert.Equal((0, rent * (1 + value)), (house.SuperDoubling, Balance(Coin)));
    }

    [Fact]
    public void AWalkThatHasEarnedTheStartBonusIsPaidForEvenIfTheGameIsClosedBeforeItEnds()
    {
        Enter();
        var start = Period.ItemsOf(Kind.StartingPoint).First();
        // One step less than a full round from the start ends on the square just before it, so the
        // throw of 12 crosses the start with its first step and has eleven more to go.
        Period.SetRolePos(ManorPathFinder.GetPath(start.Cell(), Period.GetItems().Count() - 1).Last());
        MSG_MANOR_MAINVIEW_ROLL_DICE_RESULT.Post(12);
        Game.Until(() => Balance(Coin) > 0, "the bonus");
        Restart(hoursAway: 0);
        // The bonus and the spent die are kept, and the figure is found on the start, the last
        // square for which it was paid.
        Assert.Equal((300, 19, start.Cell()), (Balance(Coin), Balance(Dice), Period.GetRolePos()));
    }

    [Fact]
    public void AThrowThatWasSeenIsWalkedAndPaidEvenIfTheGameIsClosedBefore()
    {
        Enter();
        Tap("Odds");
        var square = LandOn(Kind.SocialWelfare);
        // Plays just the roll, so the game is closed when the throw has been seen but its walk has
        // not been completed. The locked shop button confirms that a move is under way.
        Game.Play(ManorMapSystem.RollSeconds);
        Assert.False(Game.Host.Require<Button>("UIManorMainView/Shop").Interactable);

        Restart(hoursAway: 0);
        Period.ItemsOf(Kind.SuperDoubling).First().SuperDoubling = 3;
        // Enters directly and not through the helper, which would wait until the resumed walk is
        // over. The odds and the labels have to be checked while it is still running.
        ManorSystem.GetInstance().Enter();
        Game.Until(() => Views.PanelIsOpen<UIManorMainView>(), "the board");
        Assert.Equal("x2", Game.TextOf("Odds"));
        // The boost of 3 put on the square above is shown at the restored odds of x2, hence +6.
        Assert.Contains(Game.Host.Require<Widget>("Board").GetAllBelow<Label>(), label => label.Text == "+6");
        AwaitBoard();
        // The resumed walk pays 200 x 2 coins, and the two dice are charged once although the move
        // spans a restart.
        Assert.Equal((400, 18, square.Cell()), (Balance(Coin), Balance(Dice), Period.GetRolePos()));

        // A rival met on this move is fought for as much after a restart.
        var stake = ManorSystem.GetInstance().Stake;
        Restart(hoursAway: 0);
        Assert.Equal((200, 200), (stake, ManorSystem.GetInstance().Stake));

        // An older version knew only the odds of the throw.
        Record.PaidOdds = 0;
        Assert.Equal(200, ManorSystem.GetInstance().Stake);
    }

    [Fact]
    public void APeriodThatWasNeverEnteredIsRanked_AndOnlyTheGainsInTheManorCount()
    {
        Game.Play(1.5);
        // Must be kept now: after the sleep, Record would return the new week's entry.
        var week = Record;
        Give(Coin, 10_000_000);
        Sleep(7 * 24);
        // Coins handed out while the week was never entered leave its score at 0, which puts it in
        // place 51. The week is closed and awaits its award all the same.
        Assert.Equal((true, false, 0, 51), (week.IsClosed, week.IsValid, week.ManorCoinNum, week.Ranking));
        Assert.Same(week, ManorSystem.GetInstance().PendingAward);
    }

    [Fact]
    public void ARivalIsFoughtOnTheServerPaidOnTheWayBackAndReplaced()
    {
        Enter();
        Game.Until(() => Period.ChallengeTargetDatas.Count() == ManorSystem.ChallengeTargetNum, "rivals");
        // Gives the duel a team; without one a picker opens first, as
        // WithoutATeamTheRivalWaits_AndTheTurnEndsWithThePicker shows.
        Period.SetAttackRoleIDs([RoleProxy.GetInstance().CurrentRoleID]);
        Period.AddLotterySelectedNumber(7);
        // The draw comes with the twelfth finished turn, so one more is enough. The count must
        // still be 11 during the fight, because the turn ends after the return to the board, where
        // the drawing view then opens.
        Period.LotteryData.RollDiceTimes = 11;
        var square = LandOn(Kind.Challenge);
        var rival = Period.GetChallengeTargetPlayerData(square.ChallengeTargetUID)!;
        Await<UIManorChallengeGPView>();
        Tap("UIManorChallengeGPView/Challenge");
        Game.UntilState(GAME_STATE_STORY);
        Game.Play(1);
        Assert.Equal(11, Period.LotteryData.RollDiceTimes);
        MSG_STORY_SKIP.Post();
        Game.Until(() => Game.IsShown("Confirm"));
        Tap("Confirm");
        AwaitBoard();

        // The test does not fix who wins, so either payout passes, but no other sum does.
        Assert.Contains(Balance(Coin), (long[])[(long)(rival.WinCoinNum * 100), (long)(rival.LoseCoinNum * 100)]);
        Assert.NotSame(rival, Period.GetChallengeTargetPlayerData(square.ChallengeTargetUID));
        Assert.False(Period.CanActOn(square));
        Await<UIManorWelfareLotteryDrawingView>();
    }

    /// <summary>
    /// The answer to the duel is held back until the waiting mask has gone. It is paid only to a
    /// player who has left the board by then. For one who stays or taps, nothing is booked and the
    /// rival can be fought again.
    /// </summary>
    [Theory]
    [InlineData("stays", false)]
    [InlineData("taps", false)]
    [InlineData("has left", true)]
    public void AFightThatIsAnsweredTooLateIsPaidOrFoughtAnew(string player, bool isPaid)
    {
        Enter();
        Game.Until(() => Period.ChallengeTargetDatas.Count() == ManorSystem.ChallengeTargetNum, "rivals");
        Period.SetAttackRoleIDs([RoleProxy.GetInstance().CurrentRoleID]);
        var square = LandOn(Kind.Challenge);
        Await<UIManorChallengeGPView>();
        var score = Period.ManorCoinNum;
        new HeldAnswers(Game).Delay("manorchallenge", player == "stays" ? 60 : 15);
        Tap("UIManorChallengeGPView/Challenge");
        Game.Play(11);
        Assert.False(Views.PanelIsOpen<UITopMaskView>());
        if (player == "taps")
        {
            Game.Host.TapHastily(Vector2.Zero);
        }
        else if (player == "has left")
        {
            MSG_GAMESTATE_TRANS_2_LEVEL.Post();
        }

        // Outlasts the held answer in each case: 11 + 50 exceeds the 60 for the player who stays,
        // and 11 + 8 exceeds the 15 for the others.
        Game.Play(player == "stays" ? 50 : 8);
        Assert.NotEqual(GAME_STATE_STORY, Game.StateId);
        Enter();
        Assert.Equal((isPaid, isPaid), (Balance(Coin) > 0, !Period.CanActOn(square)));
        // Whatever the duel paid must also be counted in the week's score, and if nothing was paid
        // both sides are 0.
        Assert.Equal(Balance(Coin), Period.ManorCoinNum - score);
        // Answers come promptly again, so the second attempt shows whether the square is still
        // open: the story starts unless the duel has been paid.
        Game.Network.Overrides.Clear();
        ManorSystem.GetInstance().Challenge(square);
        Game.Play(3);
        Assert.Equal(isPaid, Game.StateId != GAME_STATE_STORY);
    }

    /// <summary>
    /// An open order is written into the till by hand, as if the game had died between payment and
    /// delivery. Within the same sale period it is delivered. A week later it is refunded with a
    /// message. Either way no order stays open.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(7 * 24, false)]
    public void AMembershipThatWasPaidForAsTheGameWasKilledIsHandedOverOrRefunded(int hoursAway, bool isMember)
    {
        var product = Rows<PaymentProductInfo>.All.Single(row => row.CommodityId == VipManorProxy.Card.Package.paymentID);
        var till = ShopProxy.GetInstance().Data.Till;
        (till.OpenOrders["order"], till.OrderPeriods["order"]) = (product.CommodityId, SalePeriods.Of(product));
        Restart(hoursAway);
        Game.Play(1);

        ManorSystem.GetInstance().CollectRankAward();
        Assert.Equal((isMember, 0), (VipManorProxy.IsRunning, ShopProxy.GetInstance().Data.Till.OpenOrders.Count()));
        Assert.Equal(!isMember, Toasts.Contains(Localization.Format("till_refunded")));
    }

    /// <summary>
    /// The board stays busy while the picker is open, since the turn is not over. Dismissing the
    /// picker ends the turn without using up the square, so the rival can still be challenged.
    /// </summary>
    [Fact]
    public void WithoutATeamTheRivalWaits_AndTheTurnEndsWithThePicker()
    {
        Enter();
        Game.Until(() => Period.ChallengeTargetDatas.Count() == ManorSystem.ChallengeTargetNum, "rivals");
        var square = LandOn(Kind.Challenge);
        Await<UIManorChallengeGPView>();
        Tap("UIManorChallengeGPView/Challenge");
        Await<UIStarryBaseChooseRoleView>();
        Assert.True(Board.IsBusy);
        Views.GetPanelView<UIStarryBaseChooseRoleView>().Dismiss();
        AwaitBoard();
        Assert.True(Period.CanActOn(square));
    }

    /// <summary>
    /// The report names the level fought, then 1 for a win or 2 for a defeat. With 4 beaten, level
    /// 5 is fought, giving 5&amp;1 or 5&amp;2, and only the win raises the count. With 20 beaten,
    /// level 20 is fought again and the count stays.
    /// </summary>
    [Theory]
    [InlineData(4, true, 5, "5&1")]
    [InlineData(4, false, 4, "5&2")]
    [InlineData(20, true, 20, "20&1")]
    public void ALadderBattleIsBookedAndLeadsBackToTheBoard(int beaten, bool isWon, int beatenAfter, string reported)
    {
        Enter();
        (Record.ChallengeLevel, Record.IsAction) = (beaten, false);
        var fallen = new List<int>();
        RoleProxy.GetInstance().AddOneRole(101, notify: false);
        // Listens before the battle starts so that no fall is missed. The list keeps the order of
        // the falls, which a defeat is expected to match with the order of the team.
        MSG_SPRITE_ENTER_DYING_2.Listen(SingletonManager.UserScope, (_, unitID) => fallen.Add(unitID));
        MSG_GAMESTATE_GOTO_SLIME_MANOR_WAR.Post(ManorBuildingChallenge.Offered.LevelID, -1, [101, 100]);
        Await<UIManorRunningView>();
        // Fells defenders frame by frame until the win is booked; the frame limit keeps a battle
        // that never ends from hanging the test. For a defeat the loop is skipped and AwaitBoard
        // lets the team lose by itself.
        for (var frame = 0; isWon && !Period.IsAction() && frame < 6000; frame++)
        {
            LevelTest.FellDefenders();
            Game.Host.Step();
        }

        AwaitBoard();

        Assert.Equal((beatenAfter, isWon, isWon), (Record.ChallengeLevel, Record.IsAction, Balance(CURRENCY_TYPE_MANOR_MONOPOLY_COIN) > 0));
        Assert.Equal(isWon ? [] : [101, 100], fallen.Where(id => id is 100 or 101));
        Assert.Equal(reported, Game.Events.Single(sent => sent.Parameters.ContainsKey("Manor_battle")).Parameters["Manor_battle"]);
    }

    [Fact]
    public void ALadderBattleThatOutlastsItsWeekIsBookedNowhere()
    {
        Enter();
        var week = Record;
        MSG_GAMESTATE_GOTO_SLIME_MANOR_WAR.Post(ManorBuildingChallenge.Offered.LevelID, -1, [RoleProxy.GetInstance().CurrentRoleID]);
        Await<UIManorRunningView>();
        // One second past the end of the week, while the battle is still on. The win posted below
        // then belongs to a week that has been replaced, and must raise neither the old record nor
        // the new one.
        Game.Skip(TimeSpan.FromSeconds(ManorSystem.GetInstance().SecondsLeft + 1));
        Game.Play(1.5);
        Assert.NotSame(week, Record);
        MSG_LEVEL_JUDGE.Post(LevelHelper.GetInstance().CurrentEpisodeID, LEVEL_ARE_JUDGE_SUCCESS, LEVEL_ARE_JUDGE_SUCCESS);
        Game.Until(() => Battlefield.Level?.LevelType == LEVEL_TYPE_MAIN, "the main line");

        Assert.Equal((0, 0, 0), (week.ChallengeLevel, Record.ChallengeLevel, Balance(CURRENCY_TYPE_MANOR_MONOPOLY_COIN)));
        Assert.False(Views.PanelIsOpen<UIManorRunningView>());
    }

    [Fact]
    public void AWeekEndsOnTheBoardAndItsAwardIsPaidOnceWithoutTouchingTheNextWeek()
    {
        Enter();
        var first = Record;
        Give(Coin, 10_000_000);
        Sleep(7 * 24);
        Await<UICommonPopupTipsView>();
        Assert.Equal((true, 1, 0), (first.IsClosed, first.Ranking, Balance(Coin)));

        Restart(hoursAway: 14 * 24);
        // Read after the restart and before entering, so the 500 gained by Enter is the award for
        // first place alone.
        var diamonds = Balance(CURRENCY_TYPE_DIAMOND);
        ManorSystem.GetInstance().Enter();
        Assert.Equal(diamonds + 500, Balance(CURRENCY_TYPE_DIAMOND));
        Restart(hoursAway: 0);

        // The week that nobody played ended in the last place, which has a prize as well.
        ManorSystem.GetInstance().CollectRankAward();
        // A further 50 comes from the unplayed week in place 51, making 550 in all. The first
        // award is not paid again, although the board is entered once more.
        Enter();
        Assert.Equal((diamonds + 550, 51), (Balance(CURRENCY_TYPE_DIAMOND), Period.ActivityRanking));
        Game.Until(() => RobotManager.GetInstance().GetServerRankData()?.selfRank == 50, "the competitors' looks");
    }

    [Fact]
    public void AClockThatWasThreeWeeksAheadLeavesNeitherItsWeekNorItsRivalsBehind()
    {
        Enter();
        var week = Period.ActivityID;
        SetClockOff(21 * 24);
        Assert.Equal(week + 3, Period.ActivityID);
        // Takes back the three weeks. After one more day at most six days of the true week may be
        // left; an end date kept from the advanced clock would lie beyond that range.
        SetClockOff(-21 * 24);
        Sleep(24);
        Game.Play(2);
        Assert.InRange(ManorSystem.GetInstance().SecondsLeft, 1, 6 * TimeHelper.SecondsPerDay);

        Sleep(6 * 24);
        Game.Play(2);

        Assert.Equal(week + 1, Period.ActivityID);
        var rivals = RobotManager.GetInstance().Data.RobotList;
        // A rival's time may not lie after the current event time, as it would if rivals made
        // under the advanced clock were still listed.
        Assert.All(rivals, rival => Assert.InRange(rival.PassTime, 0, TimeProxy.GetInstance().EventTime));
    }

    [Fact]
    public void TheThirdDrawOfTheLotteryAlwaysWinsTheGrownJackpot()
    {
        Enter();
        Give(Coin, 50);
        ManorWelfareLotteryGPController.OnTriggerDone();
        // Two misses on record make the next draw a sure win, whichever number is drawn, and the
        // win sets the count back to 0.
        Period.LotteryData.NumberOfTimesNotWinning = 2;
        ManorWelfareLotteryGPController.Enter();
        ManorWelfareLotteryGPController.Enter();
        Assert.Equal((true, false), (ManorWelfareLotteryGPController.TryBuy(7), ManorWelfareLotteryGPController.TryBuy(8)));

        // The prize must be missing before each of the twelve turns and present after the last,
        // which pins the draw to the twelfth.
        for (var turn = 0; turn < 12; turn++)
        {
            Assert.False(Record.Owed.ContainsKey(Coin));
            ManorWelfareLotteryGPController.OnTriggerDone();
        }

        Assert.Equal((2000, false, 0), (Record.Owed[Coin], Period.LotteryIsRuning, Period.LotteryData.NumberOfTimesNotWinning));
        Await<UIManorWelfareLotteryDrawingView>();
        Game.Until(() => !Views.PanelIsOpen<UIManorWelfareLotteryDrawingView>(), "the end of the draw");
        // Exactly the jackpot: the 50 coins given at the start have gone into the ticket.
        Assert.Equal(2000, Balance(Coin));
    }

    /// <summary>
    /// During a tutorial the raffle view is held back, yet the board counts as busy throughout.
    /// Otherwise a new throw could start before the raffle has been shown and closed.
    /// </summary>
    [Fact]
    public void TheRaffleWaitsForItsTurnAndHoldsTheBoardUntilItIsClosed()
    {
        Enter();
        Views.InTutorial = true;
        LandOn(Kind.WelfareLottery);
        Game.Play(5);
        Assert.Equal((true, false), (Board.IsBusy, Views.PanelIsOpen<UIManorWelfareLotteryView>()));

        Views.InTutorial = false;
        Await<UIManorWelfareLotteryView>();
        Assert.True(Board.IsBusy);
        Views.GetPanelView<UIManorWelfareLotteryView>().Dismiss();
        AwaitBoard();
    }

    [Fact]
    public void HousesPileUpToTheLimitDiceReturnAndTheClubRaisesBoth()
    {
        Enter();
        var house = ManorHelper.Build(Period.ItemsOf(Kind.BaseBuilding).First(), Rows<ManorBuildingGrade>.Get(102));
        var hourly = (long)house.Grade().GetTimeOutput(1);
        Game.Skip(TimeSpan.FromSeconds(50));
        ManorPurse.Pay(Dice, -20);
        // The wait for the next die starts when the stock falls below its limit. The 50 seconds
        // that passed while it was full do not shorten it.
        Assert.Equal(ManorDiceAutoIncrease.OnceTime, ManorDiceAutoIncrease.SecondsToNext);
        Sleep(12);
        Game.Play(2);
        // Twelve hours yield the rent of eight, the limit without the club, and the dice return to
        // 20.
        Assert.Equal((8 * hourly, 20), (ManorHelper.TryReceiveTimeOutput().Items[0].Count, Balance(Dice)));

        // A stamp a month ahead of the clock still gives the full eight hours and neither blocks
        // the income nor makes it negative.
        Period.SetReceiveOutputStamp(TimeHelper.GetTimeStamp() + (30 * TimeHelper.SecondsPerDay));
        Assert.Equal(8 * hourly, ManorHelper.TryReceiveTimeOutput().Items[0].Count);

        DropSystem.GetInstance().Drop(VipManorProxy.Card.Package.goodsID, CurrencyObtainPass.商店);
        ManorPurse.Pay(Dice, -100);
        Sleep(24);
        Game.Play(2);
        // The club raises the limits to 16 hours and 30 dice and the rent by a fifth. The hourly
        // rent is cut to a whole number before it is multiplied by the hours, so the order of the
        // cast matters.
        Assert.Equal((16 * (long)(hourly * 1.2f), 30), (ManorHelper.TryReceiveTimeOutput().Items[0].Count, Balance(Dice)));
        Assert.Equal(20, VipManorProxy.GetInstance().ReceiveDayReward()!.Items[0].Count);
        Assert.Null(VipManorProxy.GetInstance().ReceiveDayReward());
    }

    [Fact]
    public void TheMuseumPaysRelicDustThatGrowsInCycles()
    {
        Enter();
        var museum = ManorHelper.Build(Period.ItemsOf(Kind.BaseBuilding).First(), Rows<ManorBuildingGrade>.Get(113));
        // Up to level 10 the dust is 25 a level, so 9 gives 225 and 10 gives 250. Level 15 gives
        // 1500, where the same step would give 375.
        Assert.Equal([25, 225, 250, 1500], new[] { 1, 9, 10, 15 }.Select(level => (int)museum.Grade().GetArriveOutput(level)));

        var dust = CoinProxy.GetInstance().GetOperationCount(CURRENCY_TYPE_REMAINS);
        ManorHelper.TryGetArriveOutputAndSendOutput(museum);
        Period.SetReceiveOutputStamp(TimeHelper.GetTimeStamp() - (2 * TimeHelper.SecondsPerHour));
        ManorHelper.TryReceiveTimeOutput();
        // One arrival at 25 plus two hours at 3 make 31.
        Assert.Equal(25 + (2 * 3), (int)(CoinProxy.GetInstance().GetOperationCount(CURRENCY_TYPE_REMAINS) - dust));
    }

    [Fact]
    public void AChainCountsTheHousesLevelsPaysOnceAndMovesOn()
    {
        Enter();
        var task = ManorTaskSystem.GetCurrentTaskIDInSpecialChain(1);
        // Nothing has been built yet, so the goal is not met and there is nothing to collect.
        Assert.Null(ManorTaskSystem.CollectProgressAward(task));
        ManorHelper.Build(Period.ItemsOf(Kind.BaseBuilding).First(), Rows<ManorBuildingGrade>.Get(102)).SetBuilding(3, []);
        Game.Play(1.5);

        Tap("Tasks", $"Task{task}/Collect");
        Assert.Null(ManorTaskSystem.CollectProgressAward(task));
        Assert.Equal((22, task + 1), (Balance(Dice), ManorTaskSystem.GetCurrentTaskIDInSpecialChain(1)));

        // Ending the tasks sets the chain to -1 and the level to 1; asking for the current task
        // afterwards starts the chain from its first task again.
        ManorTaskSystem.DeActiveTask();
        Assert.Equal((-1, 1), (ManorTaskProxy.GetInstance().GetChainCurrentTaskID(1), ManorTaskProxy.GetInstance().Data.ManorLevel));
        Assert.Equal(task, ManorTaskSystem.GetCurrentTaskIDInSpecialChain(1));
    }

    private void Enter()
    {
        ManorSystem.GetInstance().Enter();
        AwaitBoard();
    }

    /// <summary>
    /// Waits for the board to be open and idle, since it can be open while a move is still running.
    /// The extra second lets the changes that follow a turn settle before a test reads them.
    /// </summary>
    private void AwaitBoard()
    {
        Game.Until(() => Views.PanelIsOpen<UIManorMainView>() && !Board.IsBusy, "the board");
        Game.Play(1);
    }

    private void Await<TView>() where TView : UIBaseView
    {
        Game.Until(Views.PanelIsOpen<TView>, typeof(TView).Name);
        Game.Play(1);
    }

    /// <summary>
    /// Puts the figure two squares before the first square of the kind, by walking the full round
    /// less two from that square, and posts a throw of 2. The move costs dice like any other. It
    /// returns before the walk is done, so callers can still alter the square or must wait for the
    /// board or a view.
    /// </summary>
    private static RTSManorItem LandOn(Kind kind)
    {
        var square = Period.ItemsOf(kind).First();
        Period.SetRolePos(ManorPathFinder.GetPath(square.Cell(), Period.GetItems().Count() - 2).Last());
        MSG_MANOR_MAINVIEW_ROLL_DICE_RESULT.Post(2);
        return square;
    }
}
