namespace Game.Services;

/// <summary>Never bids: the <see cref="ToyTheatre"/> has its films at home.</summary>
public sealed class SilentBidder : IAdBidder
{
    public void Initialize(AdBidderOptions options)
    {
    }

    public void RequestVideoBid(string slotId, int width, int height, Action<AdBid> answered) => answered(new AdBid(null, "No bid."));
}
