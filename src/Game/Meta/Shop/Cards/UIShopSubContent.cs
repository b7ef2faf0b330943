namespace Game.Meta;

/// <summary>One shelf as a grid of cards. It keeps its cards current by itself.</summary>
public sealed class UIShopSubContent : Grid
{
    /// <summary>The inside of a standard window.</summary>
    public const float DefaultSpan = 856;

    private readonly List<UIShopCard_Base> _cards = [];
    private readonly Scope _binding = new();
    private Action<int, bool>? _onPurchased;
    private int _inARow = 1;

    public UIShopSubContent()
    {
        Gap = new Vector2(12, 16);
        Justify = Align.Center;
        Scope.Add(_binding);
    }

    /// <summary>The width that the cards share.</summary>
    public float Span { get; set; } = DefaultSpan;

    public ShopShelf? Shelf { get; private set; }

    /// <summary>The package that a shelf of selectable goods shows.</summary>
    public int CurrentSelectPackageID { get; private set; }

    /// <summary>The most cards that are shown at once.</summary>
    public int CardLimit { get; set; } = int.MaxValue;

    public IEnumerable<UIShopCard_Base> ShownCards => _cards.Where(card => card.Active);

    /// <summary>Raised whenever the cards have changed, and with them perhaps whether there are any.</summary>
    public Signal Refreshed { get; } = new();

    /// <summary>Shows a shelf in place of the last; the callback hears how each purchase ended.</summary>
    public void Init(int shelfID, Action<int, bool>? onPurchased = null)
    {
        DestroyAllPackages();
        (Name, Shelf, _onPurchased) = ($"{shelfID}", Rows<ShopShelf>.Find(shelfID), onPurchased);
        _inARow = Math.Clamp(Shelf?.row ?? 1, 1, 3);
        foreach (var package in Shelf?.Packages ?? [])
        {
            UIShopCard_Base card = _inARow == 1 ? UIShopBannerCardComponents.Create(this).Root : UIShopTileCardComponents.Create(this).Root;
            card.Init(shelfID, package.id, OnPurchasedCB);
            _cards.Add(card);
        }

        MSG_SHOP_REHRESH_ALL_PACKAGES.Listen(_binding, Refresh);
        MSG_SHOP_OFF_SHELF_CD_END.Listen(_binding, _ => Refresh());
        MSG_SHOP_BOUGHT_GOODS.Listen(_binding, (_, _, _) => Refresh());
        MSG_ROLE_OBTAIN_ROLE.Listen(_binding, _ => Refresh());
        MSG_WING_UNLOCK_WING.Listen(_binding, Refresh);
        MSG_SHOP_SWITCH_GOODS_SELECT.Listen(_binding, OnSelected);
        Refresh();
    }

    public void Refresh()
    {
        if (Shelf is { IsUnlocked: true })
        {
            _cards.ForEach(card => card.Refresh());
            if (Shelf.type == ShopShelfType.特殊货架_可选择商品)
            {
                KeepSelected();
            }

            ShownCards.Skip(CardLimit).ToList().ForEach(card => card.Active = false);
        }

        ShareWidth();
        Active = Shelf is { IsUnlocked: true } && ShownCards.Any();
        Refreshed.Raise();
    }

    public void DestroyAllPackages()
    {
        _binding.Dispose();
        _cards.ForEach(card => card.DestroyNow());
        _cards.Clear();
        (Shelf, _onPurchased, CurrentSelectPackageID) = (null, null, 0);
    }

    private void ShareWidth()
    {
        Columns = Math.Clamp(ShownCards.Count(), 1, _inARow);
        var width = (Span - (Gap.X * (Columns - 1))) / Columns;
        Cell = new Vector2(width, _inARow == 1 ? UIShopBannerCard.BannerHeight : UIShopTileCard.TileHeight);
    }

    private void KeepSelected()
    {
        if (!ShownCards.Any(card => card.Package.id == CurrentSelectPackageID))
        {
            CurrentSelectPackageID = ShownCards.Max(card => (int?)card.Package.id) ?? -1;
        }

        _cards.ForEach(card => card.Active = card.Package.id == CurrentSelectPackageID);
    }

    private void OnSelected(int shelfID, int packageID)
    {
        if (shelfID == Shelf?.id)
        {
            CurrentSelectPackageID = packageID;
            Refresh();
        }
    }

    private void OnPurchasedCB(int packageID, bool success)
    {
        var onPurchased = _onPurchased;
        if (success && packageID == CurrentSelectPackageID)
        {
            // The shelf then proposes its newest package again.
            CurrentSelectPackageID = 0;
            Refresh();
        }

        onPurchased?.Invoke(packageID, success);
    }
}
