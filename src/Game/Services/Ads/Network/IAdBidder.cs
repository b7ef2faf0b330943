namespace Game.Services;

/// <summary>A second ad network, which bids for the first video of a session.</summary>
public interface IAdBidder
{
    void Initialize(AdBidderOptions options);

    /// <summary>Answers once, with a bid or with an error.</summary>
    void RequestVideoBid(string slotId, int width, int height, Action<AdBid> answered);
}
