namespace Game.Meta;

/// <summary>Several shelves, one below the other, whose cards pop in one by one: the shop's corner in any other window.</summary>
public sealed class UIShopPopupShelf_CommonView : Column
{
    private const float CardSeconds = 0.12f;

    private readonly List<UIShopSubContent> _areas = [];

    public UIShopPopupShelf_CommonView() => Gap = 16;

    public IEnumerable<UIShopCard_Base> Cards => _areas.Where(area => area.Active).SelectMany(area => area.ShownCards);

    /// <summary>
    /// Shows the shelves until the owner ends, and tells when the last card has come up. The panel hides itself when they have nothing to
    /// show.
    /// </summary>
    public void OnOpen(
        IEnumerable<int> shelfIDs, Scope owner, Action<int, bool>? onPurchased = null, int cardLimit = int.MaxValue,
        Action? onOpened = null)
    {
        OnClose();
        owner.Defer(OnClose);
        foreach (var shelfID in shelfIDs.Distinct())
        {
            var area = new UIShopSubContent { CardLimit = cardLimit - Cards.Count() };
            area.SetParent(this);
            area.Init(shelfID, onPurchased);
            _areas.Add(area);
        }

        Active = Cards.Any();
        foreach (var (index, card) in Cards.Index())
        {
            card.PopIn(from: 0, delay: index * CardSeconds);
        }

        Tween.Timer(Cards.Count() * CardSeconds, onOpened).Unscaled().OwnedBy(owner);
    }

    public void OnRefreshLocalization() => _areas.ForEach(area => area.Refresh());

    private void OnClose()
    {
        _areas.ForEach(area => area.DestroyNow());
        _areas.Clear();
    }
}
