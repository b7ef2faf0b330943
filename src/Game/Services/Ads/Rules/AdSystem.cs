using static Game.Core.BIEventEnum;

namespace Game.Services;

/// <summary>
/// The one way to a rewarded video. It decides whether an offer may be played now, and counts a play before its feature pays.
/// Whichever offer comes next uses the video that is loaded.
/// </summary>
public sealed partial class AdSystem : SingletonObject<AdSystem>, IChangeUser
{
    private bool _initialized;
    private bool _isPlaying;
    private string? _loadedUnit;

    public AdSDKProxy SDKProxy { get; } = new();

    /// <summary>When the latest play began or paid, in seconds; 0 between plays.</summary>
    public long TimeStamp_PlaySuccess { get; private set; }

    private static AdProxy Store => AdProxy.GetInstance();

    private static AdSystemData Offers => TableCache.Get<AdSystemData>();

    [GameStep(GamePhase.StartUp, 5)]
    public void Init()
    {
        if (_initialized)
        {
            return;
        }

        SDKProxy.Init();
        MSG_AD_LOADED.Listen(SingletonManager.GameScope, unitId => _loadedUnit = unitId);
        MSG_AD_PLAY_SUCCESS.Listen(SingletonManager.GameScope, AdPlaySuccessFunc);
        MSG_AD_CLOSED.Listen(SingletonManager.GameScope, AdClosedFunc);
        _initialized = true;
    }

    [GameStep(GamePhase.Frame, 8)]
    public void Update()
    {
        if (_loadedUnit != null)
        {
            _loadedUnit = null;
            AnnounceReady(Offers.GetAllAdIds());
        }
    }

    public AdTableData? GetAdTableData(int adID) => _initialized ? Offers.GetAdTableData(adID) : null;

    public bool AdIsReachUpperLimit(int adID) => _initialized && Store.ReachUpperLimit_TodayPlayTimes(adID, out _);

    public bool AdIsReady(int adID) => _initialized && AdIsReady_Logic(adID);

    /// <summary>
    /// The callback runs at most once: with true only after the play was counted, and not at all when the day's plays are used up.
    /// A member is paid at once, without a video and whatever rests.
    /// </summary>
    public void PlayAd(int adId, Action<int, bool, object?> callback, object? userdata)
    {
        if (AdIsReachUpperLimit(adId))
        {
            SendPlayAd("DayLimit");
            return;
        }

        if (Store.IsAdVip)
        {
            SkipVideo(adId, callback, userdata);
            return;
        }

        if (!_initialized)
        {
            callback(adId, false, userdata);
            SendPlayAd("NoInit");
            return;
        }

        if (_isPlaying)
        {
            callback(adId, false, userdata);
            SendPlayAd("Playing");
            return;
        }

        if (!AdIsReady(adId))
        {
            BIEventHelper.SendClickAdEntranceMsg(adId, eClickAdEntranceResult.AdNotLoaded);
            ShowCommonTipsOfNoAds();
            callback(adId, false, userdata);
            SendPlayAd("NoLoaded");
            SDKProxy.LoadRewardedAd();
            return;
        }

        SDKProxy.DisplayAd(adId, (_, isRewarded, _) =>
        {
            if (isRewarded)
            {
                AdRewardSuccessFunc(adId);
            }

            callback(adId, isRewarded, userdata);
        }, userdata);
    }

    /// <summary>Plays a video without asking first, for a reward that runs only on success.</summary>
    public void PlayAd(int adId, Action reward) => PlayAd(adId, (_, isRewarded, _) =>
    {
        if (isRewarded)
        {
            reward();
        }
    }, userdata: null);

    /// <summary>How long the present play has lasted, in seconds.</summary>
    public int GetAdsOccupyTime() => TimeStamp_PlaySuccess < 1 ? 0 : (int)(TimeHelper.GetTimeStamp() - TimeStamp_PlaySuccess);

    public void NotifyBI_PlayedDone(int adID, ePlayAdResult playResult, bool earnReward, AdInfo? adInfo) =>
        BIEventHelper.SendPlayAdResultMsg(adID, playResult, adInfo, earnReward, GetAdsOccupyTime());

    public void ShowCommonTipsOfNoAds() => UICommonTools.ShowTips("暂无广告提示文字");

    public void OpenAdTest() => SDKProxy.OpenAdTest();

    public void ChangeUser()
    {
        SDKProxy.ChangeUser();
        TimeStamp_PlaySuccess = 0;

        // The video and the timers of the cool-downs have ended with the login, so nothing else would clear these.
        _isPlaying = false;
        _ownCoolDowns.Clear();
        _publicCoolDowns.Clear();
    }

    private static void SendPlayAd(string type) => BIEventHelper.SendEvent("PlayAd", ("Type", type));

    private bool AdIsReady_Logic(int adID) =>
        Offers.GetAdIsOpen(adID)
        && SDKProxy.IsLoaded()
        && !Store.ReachUpperLimit_TodayPlayTimes(adID, out _)
        && !IsCoolingDown(Offers.GetAdTableData(adID)!);

    private void AnnounceReady(IReadOnlyList<int> adIDs)
    {
        foreach (var adID in adIDs.Where(AdIsReady_Logic))
        {
            MSG_AD_READY.Post(adID);
        }
    }

    private void SkipVideo(int adId, Action<int, bool, object?> callback, object? userdata)
    {
        SendPlayAd("VIP");
        AdPlaySuccessFunc(adId);
        AdRewardSuccessFunc(adId);
        AdClosedFunc(adId, isRewarded: true);
        UICommonTools.ShowADVipAwatchVideoTips();
        callback(adId, true, userdata);
        MSG_AD_READY.Post(adId);
    }

    private void AdPlaySuccessFunc(int adID)
    {
        TimeStamp_PlaySuccess = TimeHelper.GetTimeStamp();
        if (Store.IsAdVip)
        {
            MSG_AD_NOT_READY.Post();
        }

        _isPlaying = true;
        BIEventHelper.SendClickAdEntranceMsg(adID, eClickAdEntranceResult.StartPlayAd);
    }

    private void AdRewardSuccessFunc(int adID)
    {
        TimeStamp_PlaySuccess = TimeHelper.GetTimeStamp();
        Store.PlayAdOnceTime(adID);
        if (GetAdTableData(adID) is { } row)
        {
            StartPublicScheduler(row.PlayType);
            StartModuleScheduler(row);
        }
    }

    private void AdClosedFunc(int adID, bool isRewarded)
    {
        _isPlaying = false;
        TimeStamp_PlaySuccess = 0;
    }
}
