/// <summary>What the shop and the videos add to the lack pop-up; each sets its own when it starts.</summary>
public sealed class LackOffers : SingletonObject<LackOffers>
{
    /// <summary>
    /// Builds the cards of a shelf below a parent; the scope ends with the pop-up, and the action hears each payment id bought.
    /// </summary>
    public delegate void ShelfBuilder(int shelfId, Widget parent, Scope scope, Action<int> onPurchased);

    /// <summary>Whether the video of an ad id is still below today's limit; without it no video is offered.</summary>
    public Func<int, bool>? CanWatchToday { get; set; }

    /// <summary>Raised after a video's reward was paid.</summary>
    public Signal VideoWatched { get; } = new();

    public ShelfBuilder? BuildShelf { get; set; }
}
