/// <summary>What other features ask of the shop. The shop sets these when it starts; an offer without its hook is not shown.</summary>
public sealed class ShopOffers : SingletonObject<ShopOffers>
{
    /// <summary>Offers the pack that removes videos, after the player has watched one.</summary>
    public Action? OfferAdRemoval { get; set; }

    /// <summary>Opens a shelf as a pop-up; the action hears the payment id of each purchase.</summary>
    public Action<int, Action<string>>? OpenShelf { get; set; }

    /// <summary>The store's price text of a product.</summary>
    public Func<string, string>? DisplayProductPrice { get; set; }
}
