/*
 * Cycles a crate in and out while the view is open, and pays out a bait for a watched video. The
 * path is Schedule2Floatage, BoxEnter, BoxExit and round again, on timers in _schedule. A poll in
 * OpenScope starts the cycle and tries again when it has stopped, for example because the daily
 * video limit was reached. Tapping the crate halts the timers until the video's callback comes.
 */
using Scheduler;

namespace Game.Modes.Fishing;

/// <summary>A crate that drifts by at a pond, with a bait of that pond for whoever watches a video.</summary>
public sealed class UIFishFloatageView : UIBaseView<UIFishFloatageComponents>
{
    private const int CheckMilliseconds = 5000;
    private const int FishBaitNumber = 1;

    private readonly Scope _schedule = new();
    private FishBaitTableData? _bait;
    private bool _isEntryDue;

    private static int AdID => FishBaseConfig.Int(FishParameter.FloatingBox, 2);

    private static int Pond => FishPondProxy.GetInstance().CurrentFishPondID;

    // It stays the same until it has been granted, or the boat has moved on.
    private FishBaitTableData Bait => _bait is { } drawn && drawn.Ground == Pond ? drawn : _bait = Rng.Pick(FishBaitTableData.Of(Pond));

    protected override void OnLoadedFunction() => Ui.Crate.Clicked.Add(PlayAdVideo);

    protected override void OnOpenFunction()
    {
        OpenScope.Defer(CancelSchedule);
        OpenScope.Every(CheckMilliseconds, () =>
        {
            // Without the _isEntryDue test, this poll would cancel and restart a wait longer than
            // 5 seconds each time, and the crate would not come.
            if (!_isEntryDue && Ui.Crate.currentStatus == UIFloatageElement.Status.None)
            {
                Schedule2Floatage();
            }
        });
    }

    private void CancelSchedule()
    {
        _schedule.Dispose();
        _isEntryDue = false;
    }

    private void Schedule2Floatage()
    {
        CancelSchedule();
        if (!AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(AdID))
        {
            _isEntryDue = true;
            _schedule.After(SecondsOf(1), BoxEnter, TimeType.UpdateTimeIngorePause);
        }
    }

    private void BoxEnter()
    {
        _isEntryDue = false;
        Ui.Crate.Enter();
        _schedule.After(SecondsOf(3), BoxExit, TimeType.UpdateTimeIngorePause);
    }

    private void BoxExit()
    {
        Ui.Crate.Exit();
        Schedule2Floatage();
    }

    // The crate waits for the answer.
    private void PlayAdVideo()
    {
        CancelSchedule();
        MSG_VIDEO_OPEN_POPUP_VIEW.Post(new UIVideoPopupModel(AdID, "看广告领鱼饵", PlayVideoSuccess)
        {
            Title = "额外奖励二次确认框标题",
            content = UIVideoPopupModel.ContentType.Floatage,
            smallIcon = Bait.FishBaitIcon,
            smallDesc = $"x{FishBaitNumber}",
        });
    }

    private void PlayVideoSuccess(bool isWatched, object? userData)
    {
        // The bait is granted even if the view has closed meanwhile, but the crate is sent off,
        // and the next one scheduled, only while it is open.
        if (isWatched)
        {
            SendAward();
        }

        if (IsOpen)
        {
            BoxExit();
        }
    }

    private void SendAward()
    {
        var gift = new DropResultItem(DropContentItemType.FishingBait, Bait.ID, FishBaitNumber);
        // Cleared after the gift has read the bait's ID, so that the next crate draws anew.
        _bait = null;
        UICommonTools.ShowRewards(DropSystem.GetInstance().DropItem(gift, CurrencyObtainPass.钓鱼飞行宝箱));
    }

    private static long SecondsOf(int column) =>
        FishBaseConfig.Int(FishParameter.FloatingBox, column) * (long)TimeHelper.MillisecondsPerSecond;
}
