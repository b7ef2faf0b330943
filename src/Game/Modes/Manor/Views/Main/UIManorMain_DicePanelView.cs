/*
 * Draws the dice count, the wait for the next die and the go button, and turns taps into a roll,
 * other odds, a video or the package pop-up. OnBuilt adds the click handlers once, while Show runs
 * for each visit and ties the board messages to its scope. A roll leaves here only as a posted
 * message, and OddsChanged tells the squares to redraw after the odds may have changed.
 */
namespace Game.Modes.Manor;

/// <summary>Rolls for as many dice as the multiplier says, and offers more for a video when there are none.</summary>
public sealed partial class UIManorMain_DicePanelView : Widget
{
    private const int AdID_Dice = 124;
    /// <summary>
    /// Keeps a sliver of the bar visible: 2 dice of 50 are a share of 0.04, but the bar gets 0.1.
    /// </summary>
    private const float LeastShare = 0.1f;

    /// <summary>
    /// Set while a video plays, so that Tick keeps both buttons locked. Show clears it as well, so
    /// a visit starts unlocked.
    /// </summary>
    private bool _isWatching;

    /// <summary>The squares show what they pay at the multiplier.</summary>
    public Signal OddsChanged { get; } = new();

    private static ManorSystem Manor => ManorSystem.GetInstance();

    private static ManorMapSystem Board => ManorMapSystem.GetInstance();

    private static bool HasVideo => !AdSystem.GetInstance().AdIsReachUpperLimit(AdID_Dice);

    private UIManorMain_DicePanelComponents Parts => field ??= UIManorMain_DicePanelComponents.Bind(this);

    public void Show(Scope visit)
    {
        _isWatching = false;
        InitNewbie();
        MSG_MANOR_ROLE_MOVE_OVER.Listen(visit, Refresh);
        MSG_MANOR_ITEM_HANDLE_TRIGGER_DONE.Listen(visit, _ => OnHandleTriggerLogicDone());
    }

    public void Refresh()
    {
        var (held, most) = (ManorPurse.Dice, ManorDiceAutoIncrease.MaxCount);
        var next = TimeHelper.GeneralTimeFormat_2Parts(ManorDiceAutoIncrease.SecondsToNext);
        var offersVideo = held < 1 && HasVideo;
        // Called only for its out value, the number of videos left today.
        AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(AdID_Dice, out var videosLeft);
        // The clamp also caps the top, since 60 dice of 50 would otherwise give 1.2.
        Parts.DiceBar.Value = Math.Clamp((float)held / most, LeastShare, 1);
        Parts.DiceCount.Text = $"{held}/{most}";
        Parts.NextDie.Text = held < most ? Localization.Format("庄园界面文字key06", next) : "";
        (Parts.VideoIcon.Active, Parts.DiceIcon.Active) = (offersVideo, !offersVideo);
        Parts.GoText.Text = offersVideo ? videosLeft : Localization.Format("庄园界面文字key20");
        Parts.Odds.Text = $"x{Manor.ODDS}";
    }

    protected override void OnBuilt()
    {
        Parts.Go.Clicked.Add(RollDice);
        Parts.Odds.Clicked.Add(OnClickMagnificationButton);
    }

    protected override void Tick(float seconds) => Parts.Go.Interactable = Parts.Odds.Interactable = !Board.IsBusy && !_isWatching;

    private static void OnHandleTriggerLogicDone()
    {
        if (ManorPurse.Dice < 1)
        {
            ManorSystem.PopupPackage();
        }
    }

    /// <summary>
    /// With odds of 5 and 3 dice held, nothing is rolled: the odds are reset and the player has to
    /// tap again. Only at 0 dice does it go on to the video, or to the package if the day's videos
    /// are used up.
    /// </summary>
    private void RollDice()
    {
        if (Board.IsBusy)
        {
            return;
        }

        if (ManorPurse.Dice >= Manor.ODDS)
        {
            MSG_MANOR_MAINVIEW_ROLL_DICE_RESULT.Post(Random());
            return;
        }

        Manor.ResetODDS();
        ShowOdds();
        if (ManorPurse.Dice > 0)
        {
            return;
        }

        if (HasVideo)
        {
            WatchVideo();
            return;
        }

        ManorSystem.PopupPackage();
        UICommonTools.ShowTips("庄园界面文字key33");
    }

    private void WatchVideo()
    {
        _isWatching = true;
        AdSystem.GetInstance().PlayAd(AdID_Dice, (_, isRewarded, _) =>
        {
            // Cleared before the reward is checked, so the buttons come back after an unrewarded
            // video too.
            _isWatching = false;
            if (isRewarded)
            {
                var gift = AdSystem.GetInstance().GetAdTableData(AdID_Dice)!;
                var dice = ManorPurse.Pay((int)gift.EffectNum_1, (long)gift.EffectNum_2);
                DropPerformer.PlayCurrencyPerformance([dice], Parts.Go.Position, hasCountFlutterUp: true);
                Refresh();
            }
        }, userdata: null);
    }

    private void OnClickMagnificationButton()
    {
        if (!Manor.SwitchODDS())
        {
            Parts.DiceBar.Refuse();
        }

        // Shown after a refused switch as well, and so names the odds that are in force.
        UICommonTools.ShowTips("庄园奖励加倍描述key01", Manor.ODDS);
        ShowOdds();
    }

    private void ShowOdds()
    {
        Refresh();
        OddsChanged.Raise();
    }
}
