/*
 * Ties the board, dice, hourly pile, ranking and menu buttons together. Handlers are added once on
 * loading; messages, timers and tweens belong to OpenScope and end with the visit. A second's beat
 * runs ShowClocks, and actions redraw their own part at once. A roll takes a detour: RollDice
 * posts the points, and ShowThrow plays the dice when that message arrives.
 */
namespace Game.Modes.Manor;

/// <summary>The board with everything around it: the clock, the ways to the manor's other screens, the hourly pile and the dice.</summary>
public sealed class UIManorMainView : UIBaseView<UIManorMainComponents>
{
    private const long ArrowMilliseconds = 5000;

    /// <summary>
    /// The ranking last shown, kept to tell a rise from a fall. Opening sets it to the present one,
    /// so nothing flashes on entry.
    /// </summary>
    private int _ranking;

    public override bool CanBeDismissed => !Board.IsMoving;

    private static ManorMapSystem Board => ManorMapSystem.GetInstance();

    private static ManorDice Dice => ManorDice.GetInstance();

    private static UIManager Views => UIManager.GetInstance();

    private static bool HasVideo => !AdSystem.GetInstance().AdIsReachUpperLimit(ManorDice.AdID_Dice);

    public override UIModel? CreateSample()
    {
        ManorSample.Square(ManorItemLogicType.StartingPoint);
        return null;
    }

    /// <summary>
    /// Leaves through the board rather than by closing itself, and does nothing while the piece is
    /// moving.
    /// </summary>
    public override void Dismiss()
    {
        if (CanBeDismissed)
        {
            Board.Leave();
        }
    }

    protected override void OnLoadedFunction()
    {
        Ui.Go.Clicked.Add(RollDice);
        Ui.Odds.Clicked.Add(SwitchOdds);
        Ui.Pile.Clicked.Add(CollectPile);
        Ui.Ladder.Clicked.Add(OpenLadder);
        Ui.Board.ManorHouseTapped.Add(OpenLadder);
        Ui.Package.Clicked.Add(ManorSystem.PopupPackage);
        Ui.Tasks.Clicked.Add(() => Views.Open<UIManorTaskView>());
        Ui.Rank.Clicked.Add(() => Views.Open<UICommonPvpRankView>(new UIRankModel(RankType.Manor)));
        Ui.Help.Clicked.Add(() => UIInfoTextScrollView.Show("庄园玩法描述key01"));
        Ui.Shop.Clicked.Add(() => Views.Open<UIPVPShopView>(new UIPVPShopModel(PVPActivityShopType.Manor)));
        Ui.Vip.Clicked.Add(() =>
        {
            BIEventHelper.SendManorVipEvent(BIEventHelper.ManorVipOpened);
            Views.Open<UIManorVipView>();
        });
        Ui.TasksDot.Watch(() => ManorTaskSystem.Redpoint);
        // The dot asks for itself, so no refresh here has to set it.
        Ui.VipDot.Watch(() => VipManorProxy.GetInstance().GetReceiveTimes() > 0);
    }

    protected override void OnOpenFunction()
    {
        _ranking = ManorProxy.Period.Ranking;
        // The timer that hides the throw ends with the scope, so a visit closed in the middle of a
        // throw could leave it showing.
        Ui.Throw.Active = false;
        Ui.Timer.CountDown(() => ManorSystem.GetInstance().SecondsLeft, ManorSystem.TimeLeftText);
        Board.Attend(OpenScope);
        Ui.Board.Show(OpenScope);
        MSG_MANOR_MAINVIEW_ROLL_DICE_RESULT.Listen(OpenScope, ShowThrow);
        // Shows spent dice at once instead of at the next second.
        MSG_MANOR_CONSUME_DICE_COUNT.Listen(OpenScope, _ => ShowDice());
        // The squares are redrawn because a buff may change what they show.
        MSG_GLOBAL_BUFF_CHANGED.Listen(OpenScope, (_, _) => Ui.Board.Refresh());
        OpenScope.EverySecond(ShowClocks);
        BIEventHelper.AF_EnterManorOrStarryBase("manor");
    }

    protected override void RefreshLocalizationFunction() => ShowClocks();

    protected override void UpdateFunction(float deltaTime)
    {
        Ui.Go.Interactable = Ui.Odds.Interactable = Ui.Ladder.Interactable = !Board.IsBusy;
        // Closing is barred only while the piece moves, whereas the other buttons wait for all
        // that makes the board busy.
        Ui.Close.Interactable = !Board.IsMoving;
    }

    private void ShowClocks()
    {
        Ui.Lottery.Active = ManorLottery.IsRunning;
        Ui.LotteryTurns.Text = $"{Localization.Format("庄园福利彩票描述key06")} {ManorLottery.GetDrawingProgress()}";
        Ui.LotteryNumbers.Text = $"{Localization.Format("庄园福利彩票描述key07")} {ManorLottery.GetSelectedNumbers()}";
        ShowDice();
        ShowPile();
        ShowRanking();
    }

    private void ShowDice()
    {
        var (held, most) = (ManorDice.Held, ManorDiceAutoIncrease.MaxCount);
        var next = TimeHelper.GeneralTimeFormat_2Parts(ManorDiceAutoIncrease.SecondsToNext);
        AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(ManorDice.AdID_Dice, out var videosLeft);
        // The cast comes before the division to keep the fraction: 25 of 50 gives 0.5.
        Ui.DiceBar.Value = (float)held / most;
        Ui.DiceCount.Text = $"{held}/{most}";
        // Empty at or above the maximum, where there is no next die to wait for.
        Ui.NextDie.Text = held < most ? Localization.Format("庄园界面文字key06", next) : "";
        Ui.GoText.Text = held < 1 && HasVideo ? Localization.Format("manor_free_dice", videosLeft) : Localization.Format("庄园界面文字key20");
        Ui.Odds.Text = $"x{Dice.ODDS}";
    }

    /// <summary>
    /// The rates are the output of exactly one hour, whatever has piled up. Without any rate the
    /// pile is hidden.
    /// </summary>
    private void ShowPile()
    {
        var rates = ManorHelper.GetTimeOutput(hours: 1);
        var (piled, limit) = (ManorHelper.PiledSeconds, ManorHelper.UpperLimitTime);
        Ui.Pile.Active = rates.Count > 0;
        Ui.PileBar.Value = (float)piled / limit;
        Ui.PileTime.Text = piled < limit ? TimeHelper.GeneralTimeFormat_2Parts(limit - piled) : Localization.Format("庄园界面文字key21");
        Ui.PileDot.ActiveValue = piled >= limit;
        Ui.Rates.Show(rates, (line, rate) =>
        {
            UIHelper.SetCoinIcon(line.Icon, rate.ID);
            line.Amount.Format("庄园界面文字key03", UIHelper.FormatAmount(rate.Amount));
        });
    }

    /// <summary>
    /// A smaller number is the better place: going from 12 to 9 takes the colour for a rise, from 9
    /// to 12 the one for a loss.
    /// </summary>
    private void ShowRanking()
    {
        var ranking = ManorProxy.Period.Ranking;
        Ui.Ranking.Text = ManorRankBoard.Describe(ranking);
        if (ranking != _ranking)
        {
            Ui.Ranking.Color = Theme.ColorOf(ranking < _ranking ? "fine-light" : "text-short");
            Ui.Ranking.Bump(1.5f);
            // Runs in the visit's scope, so it does not touch the label after closing.
            OpenScope.After(ArrowMilliseconds, () => Ui.Ranking.Color = Color.White);
            _ranking = ranking;
        }
    }

    /// <summary>
    /// With odds of 3 and 2 dice held, the tap only resets the odds and redraws; another tap is
    /// needed to roll. An offer follows only when no die is left.
    /// </summary>
    private void RollDice()
    {
        // Tick by tick the button is locked as well, but a tap may come before the next update.
        if (Board.IsBusy)
        {
            return;
        }

        if (ManorDice.Held >= Dice.ODDS)
        {
            MSG_MANOR_MAINVIEW_ROLL_DICE_RESULT.Post(ManorDice.NextPoints());
            return;
        }

        Dice.ResetODDS();
        ShowOdds();
        if (ManorDice.Held == 0)
        {
            OfferDice();
        }
    }

    /// <summary>
    /// The video comes first, and the package only when the day's limit is reached.
    /// </summary>
    private void OfferDice()
    {
        if (!HasVideo)
        {
            ManorSystem.PopupPackage();
            UICommonTools.ShowTips("庄园界面文字key33");
            return;
        }

        UIVideoPopupModel.Offer(ManorDice.AdID_Dice, Localization.Format("manor_video"), () =>
        {
            // The reward is read from the ad's own table row, which must exist: the first number
            // goes to Pay as an int, the second as a long.
            var gift = AdSystem.GetInstance().GetAdTableData(ManorDice.AdID_Dice)!;
            DropPerformer.PlayCurrencyPerformance([ManorPurse.Pay((int)gift.EffectNum_1, (long)gift.EffectNum_2)], Ui.Go.Position, true);
            ShowDice();
        });
    }

    private void SwitchOdds()
    {
        if (!Dice.SwitchODDS())
        {
            // A refused switch only shakes the bar; the tip and the redraw below still run and
            // show the odds in force.
            Ui.DiceBar.Refuse();
        }

        UICommonTools.ShowTips("庄园奖励加倍描述key01", Dice.ODDS);
        ShowOdds();
    }

    private void ShowOdds()
    {
        ShowDice();
        // The squares show amounts that depend on the odds, so they must follow each change.
        Ui.Board.Refresh();
    }

    /// <summary>
    /// Splits the points over two dice, and keeps the sum hidden until the second die has come to
    /// rest, so the text does not give the result away.
    /// </summary>
    private void ShowThrow(int points)
    {
        var (first, second) = ManorDice.Split(points);
        (Ui.Throw.Active, Ui.Points.Active, Ui.Points.Text) = (true, false, $"{points}");
        Ui.Board.LookAtPiece();
        SoundManager.GetInstance().PlayOneshotSound("dice");
        Ui.FirstDie.Roll(first).OwnedBy(OpenScope);
        Ui.SecondDie.Roll(second).OwnedBy(OpenScope).OnComplete(() =>
        {
            Ui.Points.Active = true;
            Ui.Points.PopIn(from: 0.2f);
            SoundManager.GetInstance().PlayOneshotSound("turntableget");
        });
        // Keeps the dice on screen for the roll and one hop more, counted from the start of the
        // throw and not from the end of the dice animation.
        Tween.Timer(ManorMapSystem.RollSeconds + ManorMapSystem.HopSeconds, () => Ui.Throw.Active = false).OwnedBy(OpenScope);
    }

    /// <summary>
    /// Tests the pile with its length in hours: 5400 seconds are 1.5. The cast keeps half an hour
    /// from being rounded down to 0.
    /// </summary>
    private void CollectPile()
    {
        // Collecting starts the pile anew, so a tap that would earn nothing must not count.
        if (ManorHelper.GetTimeOutput((float)ManorHelper.PiledSeconds / TimeHelper.SecondsPerHour).Count == 0)
        {
            Ui.Pile.Refuse();
            return;
        }

        UICommonTools.ShowRewards(ManorHelper.TryReceiveTimeOutput());
        ShowPile();
    }

    private static void OpenLadder() => Views.Open<UIManorChallengeItemView>();
}
