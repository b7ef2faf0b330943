namespace Game.Meta;

/// <summary>
/// Several shelves, one below the other: the shop's corner in any other window. Their cards pop in one by one while the list around them
/// runs down to the last and back, so that none goes unseen.
/// </summary>
public sealed class UIShopPopupShelf_CommonView : Column
{
    private const float CardSeconds = 0.32f;
    private const float ReturnSeconds = 0.18f;
    private const int CardsInView = 2;

    private readonly List<UIShopSubContent> _areas = [];

    public UIShopPopupShelf_CommonView() => Gap = 16;

    public IEnumerable<UIShopCard_Base> Cards => _areas.Where(area => area.Active).SelectMany(area => area.ShownCards);

    private ScrollView? SurroundingList
    {
        get
        {
            var node = Parent;
            while (node is not (null or ScrollView))
            {
                node = node.Parent;
            }

            return node as ScrollView;
        }
    }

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

        var count = Cards.Count();
        Tween.Timer(count * CardSeconds, onOpened).Unscaled().OwnedBy(owner);
        if (count > CardsInView && SurroundingList is { } list)
        {
            owner.After((long)((count - CardsInView) * CardSeconds * 1000), () =>
                list.GlideTo(list.MaxOffset, count * CardSeconds).OwnedBy(owner)
                    .OnComplete(() => list.GlideTo(Vector2.Zero, ReturnSeconds).OwnedBy(owner)));
        }
    }

    public void OnRefreshLocalization() => _areas.ForEach(area => area.Refresh());

    private void OnClose()
    {
        _areas.ForEach(area => area.DestroyNow());
        _areas.Clear();
    }
}
