/*
 * Serves the ad tests as mediation and bidder at once. Initialization, showing a video and a bid
 * request answer within the call itself, so a test has nothing to wait for. Loading is only
 * counted: the test sets IsReady and reports failures through Listener. Register must have run
 * before a video is shown or closed, as Listener is null until then.
 */
namespace Game.Tests;

/// <summary>An ad network under the control of a test: it does nothing by itself.</summary>
internal sealed class FakeNetwork : IAdMediation, IAdBidder
{
    public static readonly AdInfo Video = new("unit") { NetworkName = "fake", Revenue = 0.02 };

    public bool HasUserConsent { get; set; }

    public bool IsAgeRestrictedUser { get; set; } = true;

    public bool DoNotSell { get; set; } = true;

    public bool IsReady { get; set; }

    public int Loads { get; private set; }

    public List<AdBid> Bids { get; } = [];

    public IRewardedAdListener Listener { get; private set; } = null!;

    public void Initialize(string sdkKey, string userId, bool isVerbose, Action initialized) => initialized();

    public void Register(IRewardedAdListener listener) => Listener = listener;

    public void SetBid(string unitId, AdBid bid) => Bids.Add(bid);

    public void LoadRewardedAd(string unitId) => Loads++;

    public bool IsRewardedAdReady(string unitId) => IsReady;

    public void ShowRewardedAd(string unitId) => Listener.OnRewardedAdDisplayed(unitId, Video);

    public void ShowMediationDebugger()
    {
    }

    public void Initialize(AdBidderOptions options)
    {
    }

    public void RequestVideoBid(string slotId, int width, int height, Action<AdBid> answered) => answered(new AdBid("bid", null));

    /// <summary>Ends the video that is on screen.</summary>
    public void Close(bool isWatched)
    {
        if (isWatched)
        {
            // The reward is reported before the close, so a listener that settles the offer at the
            // close already knows of it.
            Listener.OnRewardedAdReceivedReward("unit", Video);
        }

        Listener.OnRewardedAdHidden("unit", Video);
    }
}
