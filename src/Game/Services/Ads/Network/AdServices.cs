namespace Game.Services;

/// <summary>
/// The networks that videos come from. These are the game's own little theatre, which shows no advertisements; a host that has real ones
/// puts them here before it launches the game.
/// </summary>
public sealed class AdServices : CSingleton<AdServices>
{
    public IAdMediation Mediation { get; set; } = new ToyTheatre();

    public IAdBidder Bidder { get; set; } = new SilentBidder();
}
