/*
 * Receives the steps of a video's life, from loading through display to closing; AdSDKProxy is the
 * listener that registers itself.
 */
namespace Game.Services;

/// <summary>Hears what becomes of the rewarded videos of an <see cref="IAdMediation"/>.</summary>
public interface IRewardedAdListener
{
    void OnRewardedAdLoaded(string unitId, AdInfo ad);

    void OnRewardedAdLoadFailed(string unitId, AdError error);

    void OnRewardedAdDisplayed(string unitId, AdInfo ad);

    void OnRewardedAdFailedToDisplay(string unitId, AdError error, AdInfo ad);

    void OnRewardedAdClicked(string unitId, AdInfo ad);

    /// <summary>
    /// Separate from the closing: AdSDKProxy only notes the reward here and pays it in
    /// OnRewardedAdHidden.
    /// </summary>
    void OnRewardedAdReceivedReward(string unitId, AdInfo ad);

    void OnRewardedAdRevenuePaid(string unitId, AdInfo ad);

    void OnRewardedAdHidden(string unitId, AdInfo ad);
}
