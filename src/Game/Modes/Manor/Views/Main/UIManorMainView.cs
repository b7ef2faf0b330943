/*
 * Wires the buttons once on loading, then on each opening attaches the board, the dice and the
 * listeners to OpenScope, which bounds their life. A pass every second renews the clocks, the
 * lottery and the ranking, while the frame update locks the buttons according to the state of the
 * board. Leaving goes through the board, and only while the piece stands still.
 */
namespace Game.Modes.Manor;

/// <summary>The board with everything around it: the clock, the ways to the manor's other screens, the hourly pile and the dice.</summary>
public sealed class UIManorMainView : UIBaseView<UIManorMainComponents>
{
    private const long ColourMilliseconds = 5000;
    private const float RulesHeight = 1500;

    /// <summary>
    /// The ranking shown last, against which the next pass decides on arrow and colour.
    /// </summary>
    private int _ranking;
    /// <summary>
    /// The pending return to white; at most one is kept.
    /// </summary>
    private IDisposable? _fading;

    /// <summary>The board stays until the player has read that the period is over.</summary>
    protected override long CurrentRun => EventRun.Always;

    public override bool CanBeDismissed => !Board.IsMoving;

    private static ManorMapSystem Board => ManorMapSystem.GetInstance();

    private static ManorProxy.Helper Period => ManorProxy.CurrentStorageHelper;

    private static UIManager Views => UIManager.GetInstance();

    public override UIModel? CreateSample()
    {
        ManorSample.Square(ManorItemLogicType.StartingPoint);
        return null;
    }

    /// <summary>
    /// Does not close the view itself but asks the board to leave; the call does nothing while the
    /// piece moves.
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
        Ui.Ladder.Clicked.Add(OpenLadder);
        Ui.Board.ManorHouseTapped.Add(OpenLadder);
        Ui.Find.Clicked.Add(Ui.Board.LookAtPiece);
        Ui.Dice.OddsChanged.Add(Ui.Board.Refresh);
        Ui.Package.Clicked.Add(ManorSystem.OfferPackages);
        Ui.Tasks.Clicked.Add(() => Views.Open<UIManorTaskView>());
        Ui.Rank.Clicked.Add(() => Views.Open<UICommonPvpRankView>(new UIRankModel(RankType.Manor)));
        Ui.Help.Clicked.Add(() => UIManorInfoView.Show("庄园玩法描述key02", "庄园玩法描述key01", RulesHeight));
        Ui.Shop.Clicked.Add(() => Views.Open<UIPVPShopView>(new UIPVPShopModel(PVPActivityShopType.Manor)));
        Ui.Vip.Clicked.Add(() =>
        {
            BIEventHelper.SendManorVipEvent(BIEventHelper.ManorVipOpened);
            Views.Open<UIManorVipView>();
        });
        Ui.TasksDot.Watch(() => ManorTaskSystem.Redpoint);
        Ui.VipDot.Watch(VipManorProxy.GetInstance().ShowRedDot);
    }

    /// <summary>
    /// Takes the present ranking as the last one shown, so that the first pass of ShowRanking sees
    /// no change and shows no arrow. The colour is set to white here because the timer that would
    /// restore it belongs to the scope of an opening.
    /// </summary>
    protected override void OnOpenFunction()
    {
        (_ranking, Ui.Ranking.Color) = (Period.ActivityRanking, Color.White);
        Ui.Throw.Active = false;
        Ui.Find.Show(PlayerLook.Own, withVipBadge: false);
        Ui.Timer.CountDown(() => ManorSystem.GetInstance().SecondsLeft, ManorSystem.TimeLeftText);
        Board.Attend(OpenScope);
        Ui.Board.Show(OpenScope);
        Ui.Dice.Show(OpenScope);
        // The view turns to the piece before the dice are thrown, so the player sees the move that
        // follows.
        MSG_MANOR_MAINVIEW_ROLL_DICE_RESULT.Listen(OpenScope, points =>
        {
            Ui.Board.LookAtPiece();
            Ui.Throw.StarRoll(points, OpenScope);
        });
        MSG_GLOBAL_BUFF_CHANGED.Listen(OpenScope, (_, _) => Ui.Board.Refresh());
        OpenScope.EverySecond(ShowClocks);
        BIEventHelper.AF_EnterManorOrStarryBase("manor");
    }

    protected override void RefreshLocalizationFunction() => ShowClocks();

    protected override void UpdateFunction(float deltaTime)
    {
        // The ladder waits for IsBusy, the other buttons below only for IsMoving.
        Ui.Ladder.Interactable = !Board.IsBusy;
        // Close follows the same condition as CanBeDismissed, so the button is not offered when
        // Dismiss would ignore it.
        Ui.Close.Interactable = Ui.Shop.Interactable = Ui.Package.Interactable = Ui.Vip.Interactable =
            Ui.Tasks.Interactable = Ui.Rank.Interactable = !Board.IsMoving;
    }

    protected override void OnCloseFunction() => Ui.Throw.Release();

    private static void OpenLadder() => Views.Open<UIManorChallengeItemView>(new UIManorChallengeItemModel(ManorBuildingType.ManorHouse));

    /// <summary>
    /// Runs each second and on a change of language, so everything here must bear being repeated.
    /// </summary>
    private void ShowClocks()
    {
        Ui.Lottery.Active = Period.LotteryIsRuning;
        Ui.LotteryTurns.Text =
            $"{Localization.Format("庄园福利彩票描述key06")} {ManorWelfareLotteryGPController.GetDrawingProgress()}";
        Ui.LotteryNumbers.Text =
            $"{Localization.Format("庄园福利彩票描述key07")} {ManorWelfareLotteryGPController.GetSelectedNumbers()}";
        Ui.Dice.Refresh();
        Ui.Award.Refresh();
        Ui.Speed.RefreshList();
        ShowRanking();
    }

    // The arrow lasts a second, the colour longer.
    private void ShowRanking()
    {
        // A smaller number is a better rank. Going from 12 to 9 shows the up arrow; a second later
        // both values are 9 and the arrows go out.
        var (ranking, last) = (Period.ActivityRanking, _ranking);
        // A negative ranking is no place to print, so the rank board supplies the words.
        Ui.Ranking.Text = ranking < 0 ? ManorRankBoard.Describe(ranking) : $"{ranking}";
        (Ui.RankUp.Active, Ui.RankDown.Active) = (ranking < last, ranking > last);
        if (ranking != last)
        {
            Ui.Ranking.Color = Theme.ColorOf(ranking < last ? "fine-light" : "text-short");
            Ui.Ranking.Bump(1.5f);
            // Without this, the timer of an earlier change would turn the new colour white before
            // its five seconds are over.
            _fading?.Dispose();
            _fading = OpenScope.After(ColourMilliseconds, () => Ui.Ranking.Color = Color.White);
            _ranking = ranking;
        }
    }
}
