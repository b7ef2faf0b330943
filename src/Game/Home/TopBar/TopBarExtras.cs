namespace Game.Home;

/// <summary>What features add to the top bar; each sets its own when it starts.</summary>
public sealed class TopBarExtras : SingletonObject<TopBarExtras>
{
    /// <summary>Whether something waits behind the portrait, in the profile or the settings.</summary>
    public Func<bool>? HeadRedPoint { get; set; }
}
