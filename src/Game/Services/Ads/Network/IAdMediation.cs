namespace Game.Services;

/// <summary>A service that loads and shows rewarded videos, one at a time for each ad unit. It answers on the main thread.</summary>
public interface IAdMediation
{
    bool HasUserConsent { set; }

    bool IsAgeRestrictedUser { set; }

    bool DoNotSell { set; }

    void Initialize(string sdkKey, string userId, bool isVerbose, Action initialized);

    void Register(IRewardedAdListener listener);

    /// <summary>Hands over what another network bids for the unit's next video.</summary>
    void SetBid(string unitId, AdBid bid);

    void LoadRewardedAd(string unitId);

    bool IsRewardedAdReady(string unitId);

    void ShowRewardedAd(string unitId);

    /// <summary>Opens the service's own screen for testing.</summary>
    void ShowMediationDebugger();
}
