/*
 * Turns the network's callbacks into messages, event reports and changes to the state of the
 * display in progress, which DisplayAd sets up. A shown video mutes the sound, an earned reward is
 * only noted, and the closing of the video settles it through SendAdReward. Both a closed video
 * and a failed display ask for the next load.
 */
using static Game.Core.BIEventEnum;

namespace Game.Services;

// What the network reports.
public sealed partial class AdSDKProxy
{
    void IRewardedAdListener.OnRewardedAdLoaded(string unitId, AdInfo ad)
    {
        MSG_AD_LOADED.Post(unitId);
        Send("OnRewardedAdLoadedEvent", ad);
        _retryAttempt = 0;
    }

    void IRewardedAdListener.OnRewardedAdLoadFailed(string unitId, AdError error)
    {
        _retryAttempt++;
        // The count is raised first, so failures in a row wait 2, 4, 8 seconds and so on, up to 1
        // << 6 = 64. A successful load sets it back to 0.
        Routine.Start(LoadLater(1 << Math.Min(LongestBackOff, _retryAttempt), LoadRewardedAd));
        BIEventHelper.SendEvent(
            "OnRewardedAdLoadFailedEvent",
            ("Code", error.Code),
            ("Message", error.Message),
            ("MediatedNetworkErrorCode", error.MediatedNetworkErrorCode),
            ("MediatedNetworkErrorMessage", error.MediatedNetworkErrorMessage),
            ("AdLoadFailureInfo", error.AdLoadFailureInfo));
    }

    void IRewardedAdListener.OnRewardedAdDisplayed(string unitId, AdInfo ad)
    {
        MSG_AD_PLAY_SUCCESS.Post(_currentAdID);
        MuteSound();
        Send("OnRewardedAdDisplayedEvent", ad);
        // Kept for OnSystemLeave, which may have to pay without a closing callback to bring the
        // details.
        _ad = ad;
    }

    void IRewardedAdListener.OnRewardedAdFailedToDisplay(string unitId, AdError error, AdInfo ad)
    {
        LoadRewardedAd();
        Send("OnRewardedAdFailedToDisplayEvent", ad);
        // Copied out because ResetField clears them. The callback runs last, so it may start
        // another display without having it wiped.
        var (adID, callback, userdata) = (_currentAdID, _callback, _userdata);
        AdSystem.GetInstance().NotifyBI_PlayedDone(adID, ePlayAdResult.NotPlay, earnReward: false, ad);
        ResetField();
        callback?.Invoke(adID, false, userdata);
    }

    void IRewardedAdListener.OnRewardedAdClicked(string unitId, AdInfo ad) => Send("OnRewardedAdClickedEvent", ad);

    void IRewardedAdListener.OnRewardedAdReceivedReward(string unitId, AdInfo ad)
    {
        // Nothing is paid yet: SendAdReward reads this flag when the video closes, or when
        // OnSystemLeave pays in its place.
        _hasEarnedReward = true;
        Send("OnRewardedAdReceivedRewardEvent", ad);
        BISystem.GetInstance().SendAdRevenueEvent(ad.ToParameters());
    }

    void IRewardedAdListener.OnRewardedAdRevenuePaid(string unitId, AdInfo ad)
    {
        Send("OnRewardedAdRevenuePaidEvent", ad);
        Player.GetInstance().PlayerData.AdValue += ad.Revenue;
        Player.GetInstance().CheckRechargeEvent();
    }

    void IRewardedAdListener.OnRewardedAdHidden(string unitId, AdInfo ad)
    {
        Send("OnRewardedAdHiddenEvent", ad);
        LoadRewardedAd();
        // Does nothing if the reward was already reissued, since _currentAdID is None by then.
        // That keeps one video from paying twice.
        SendAdReward(ad);
    }

    private static void Send(string name, AdInfo ad) => BISystem.GetInstance().SendBIEvent(name, ad.ToParameters());
}
