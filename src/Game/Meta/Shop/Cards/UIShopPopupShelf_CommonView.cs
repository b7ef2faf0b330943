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
    private Scope? _owner;
    private Action? _onOpened;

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
    /// Lays out the shelves until the owner ends; their cards wait for <see cref="OnOpenAnimationDone"/>. The panel hides itself when they
    /// have nothing to show.
    /// </summary>
    public void OnOpen(
        IEnumerable<int> shelfIDs, Scope owner, Action<int, bool>? onPurchased = null, int cardLimit = int.MaxValue,
        Action? onOpened = null)
    {
        OnClose();
        owner.Defer(OnClose);
        (_owner, _onOpened) = (owner, onOpened);
        foreach (var shelfID in shelfIDs.Distinct())
        {
            var area = new UIShopSubContent { CardLimit = cardLimit - Cards.Count() };
            area.SetParent(this);
            area.Init(shelfID, onPurchased);
            _areas.Add(area);
        }

        Active = Cards.Any();
        foreach (var card in Cards)
        {
            card.SetScale(0);
        }
    }

    /// <summary>Brings the cards up, now that the window around them stands; the owner hears when the last has come.</summary>
    public void OnOpenAnimationDone()
    {
        if (_owner is not { } owner)
        {
            return;
        }

        foreach (var (index, card) in Cards.Index())
        {
            card.PopIn(from: 0, delay: index * CardSeconds);
        }

        var count = Cards.Count();
        Tween.Timer(count * CardSeconds, _onOpened).Unscaled().OwnedBy(owner);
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
        (_owner, _onOpened) = (null, null);
    }
}
