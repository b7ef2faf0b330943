/// <summary>The shop's shelves below the defeat window's advice; register it with <see cref="LevelModes"/>.</summary>
public interface IDefeatOffers
{
    /// <summary>Whether the holy realm has places for more spirits than the player owns.</summary>
    bool LacksMystics { get; }

    /// <summary>The shelves of a running theme, shown after all others.</summary>
    IEnumerable<int> ThemeShelves { get; }

    /// <summary>Whether the shelf still has something to sell.</summary>
    bool IsEffective(int shelfID);

    /// <summary>Fills the place with at most <paramref name="cardLimit"/> cards, which go when <paramref name="owner"/> ends.</summary>
    void Show(Widget place, IReadOnlyList<int> shelfIDs, int cardLimit, Scope owner, Action onPurchased);
}
