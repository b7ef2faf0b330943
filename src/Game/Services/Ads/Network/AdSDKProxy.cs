using System.Collections;
using static Game.Core.BIEventEnum;

namespace Game.Services;

/// <summary>
/// Keeps one rewarded video loaded and shows it on request. It remembers the one display in progress, and pays its reward even when the
/// network forgets to say that the video was closed.
/// </summary>
public sealed partial class AdSDKProxy : IRewardedAdListener
{
    private const int None = -1;
    private const int LongestBackOff = 6;
    private const int SecondsBeforeReissue = 31;
    private const int VideoWidth = 320;
    private const int VideoHeight = 480;

    private int _retryAttempt;
    private bool _isFirstLoad = true;
    private int _currentAdID = None;
    private Action<int, bool, object?>? _callback;
    private object? _userdata;
    private bool _hasEarnedReward;
    private AdInfo? _ad;
    private long _displayTime;
    private (bool Music, bool Sound)? _mutesBefore;

    private static IAdMediation Mediation => AdServices.Instance.Mediation;

    private static string UnitID => AppSettings.Get("ads.unitId");

    public void Init()
    {
        var isDebug = GameConstants.DEBUG_MODEL;
        var appId = AppSettings.Get("ads.bidderAppId");
        AdServices.Instance.Bidder.Initialize(new AdBidderOptions(appId, IsTesting: isDebug, IsLogging: isDebug));
        Mediation.Initialize(AppSettings.Get("ads.sdkKey"), User.UserID, isDebug, LoadRewardedAd);
        SetUserConsentShare();
        Mediation.Register(this);
        MSG_SYSTEM_LEAVE.Listen(SingletonManager.GameScope, OnSystemLeave);
    }

    public bool IsLoaded() => Mediation.IsRewardedAdReady(UnitID);

    /// <summary>The first load of a session lets the second network bid; its answer, whatever it is, goes to the mediation.</summary>
    public void LoadRewardedAd()
    {
        if (!_isFirstLoad)
        {
            Mediation.LoadRewardedAd(UnitID);
            return;
        }

        _isFirstLoad = false;
        AdServices.Instance.Bidder.RequestVideoBid(AppSettings.Get("ads.bidderSlotId"), VideoWidth, VideoHeight, bid =>
        {
            Mediation.SetBid(UnitID, bid);
            Mediation.LoadRewardedAd(UnitID);
        });
    }

    /// <summary>The callback hears the end of the display; when nothing is loaded, a load is asked for and nobody is called.</summary>
    public void DisplayAd(int adId, Action<int, bool, object?> callback, object? userdata)
    {
        ResetField();
        (_currentAdID, _callback, _userdata) = (adId, callback, userdata);
        var isShown = IsLoaded();
        if (isShown)
        {
            _displayTime = TimeHelper.GetTimeStamp();
            Mediation.ShowRewardedAd(UnitID);
        }
        else
        {
            Mediation.LoadRewardedAd(UnitID);
        }

        BIEventHelper.SendEvent("DisplayAd", ("Type", isShown));
    }

    public void SetUserConsentShare()
    {
        Mediation.HasUserConsent = Player.GetInstance().PlayerAgreedPrivatePolicyAndTermsofuse;
        Mediation.IsAgeRestrictedUser = false;
        Mediation.DoNotSell = false;
    }

    public void OpenAdTest() => Mediation.ShowMediationDebugger();

    /// <summary>Forgets the display in progress, whose reward belonged to the player who has left.</summary>
    public void ChangeUser()
    {
        RestoreSound();
        ResetField();
    }

    private static IEnumerator LoadLater(float seconds, Action load)
    {
        yield return Wait.Seconds(seconds);
        load();
    }

    private void OnSystemLeave(bool isLeaving)
    {
        Log.Info($"AdSDKProxy.OnSystemLeave {isLeaving}");
        if (!isLeaving && _hasEarnedReward && _displayTime > 0 && TimeHelper.GetTimeStamp() - _displayTime >= SecondsBeforeReissue)
        {
            BIEventHelper.SendEvent("ReissueADReward");
            SendAdReward(_ad);
        }
    }

    private void SendAdReward(AdInfo? ad)
    {
        if (_currentAdID == None)
        {
            return;
        }

        var (adID, isRewarded, callback, userdata) = (_currentAdID, _hasEarnedReward, _callback, _userdata);
        var result = isRewarded ? ePlayAdResult.PlayCompleted : ePlayAdResult.NotComplete_PlayerActivelyExit;
        AdSystem.GetInstance().NotifyBI_PlayedDone(adID, result, isRewarded, ad);
        MSG_AD_CLOSED.Post(adID, isRewarded);

        // The feature may start the next video at once, or fail: by then this one must be over, and the sound back.
        ResetField();
        RestoreSound();
        callback?.Invoke(adID, isRewarded, userdata);
    }

    private void ResetField()
    {
        (_currentAdID, _callback, _userdata) = (None, null, null);
        (_ad, _hasEarnedReward, _displayTime) = (null, false, 0);
    }

    private void MuteSound()
    {
        var sound = SoundManager.GetInstance();
        _mutesBefore ??= (sound.musicMute, sound.soundMute);
        sound.musicMute = sound.soundMute = true;
    }

    private void RestoreSound()
    {
        if (_mutesBefore is { } before)
        {
            (SoundManager.GetInstance().musicMute, SoundManager.GetInstance().soundMute) = before;
            _mutesBefore = null;
        }
    }
}
