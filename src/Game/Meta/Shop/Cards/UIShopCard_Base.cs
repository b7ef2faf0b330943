namespace Game.Meta;

/// <summary>Shows one package and sells it. It hides itself while the package is off shelf.</summary>
public abstract class UIShopCard_Base : Widget
{
    private Action<int, bool>? _onPurchased;
    private long? _end;
    private long _shownSeconds;
    private bool _hearsShop;

    public int ShelfID { get; private set; }

    public ShopPackage Package { get; private set; } = null!;

    protected abstract PriceButton BuyButton { get; }

    protected abstract RedpointNode Redpoint { get; }

    protected bool IsSoldOut => GetRemainingPurchaseTimes() < 1;

    /// <summary>With the purchases left, as in "Picnic (2/3)", on the cards of bundles.</summary>
    protected string Title
    {
        get
        {
            var name = Localization.Format(Package.nameKey);
            var isBundle = Package.layoutType is >= ShopPackageLayout.CommonPanel_4Goods and < ShopPackageLayout.FirstPurchaseCustomPanel;
            return isBundle && Quota.Length > 0 ? $"{name} ({Quota})" : name;
        }
    }

    /// <summary>The purchases left, as "2/3"; empty without a quota.</summary>
    protected string Quota =>
        Package.limitType == ShopPackageLimitType.NotLimit ? "" : $"{Math.Max(0, GetRemainingPurchaseTimes())}/{Package.purchaseTimes}";

    protected string Discount => Package.discount > 0 ? Localization.Format("商店界面文字key24", Package.discount) : "";

    protected string Ribbon => Package.labelType switch
    {
        ShopPackageLabelType.New => Localization.Format("商店界面文字key21"),
        ShopPackageLabelType.Hot => Localization.Format("商店界面文字key22"),
        _ => "",
    };

    public static void SendPackage(int packageID) => ShopSystem.GetInstance().SendPackage(packageID);

    /// <summary>Binds the card, also anew. A card that stands on no shelf passes -1; the callback hears how each purchase ended.</summary>
    public void Init(int shelfID, int packageID, Action<int, bool>? onPurchased = null)
    {
        (ShelfID, Package, _onPurchased) = (shelfID, Rows<ShopPackage>.Get(packageID), onPurchased);
        Name = $"{packageID}";
        BuyButton.Clicked.Set(() => ShopSystem.GetInstance().Buy(ShelfID, Package.id, OnPurchased));
        Refresh();
        if (!_hearsShop)
        {
            _hearsShop = true;
            MSG_SHOP_REHRESH_ALL_PACKAGES.Listen(Scope, Refresh);
            MSG_SHOP_OFF_SHELF_CD_END.Listen(Scope, OnSaleEnded);

            // An offer of a hero ends with his arrival from elsewhere, and wings that are owned by now turn into patterns.
            MSG_ROLE_OBTAIN_ROLE.Listen(Scope, _ => Refresh());
            MSG_WING_UNLOCK_WING.Listen(Scope, Refresh);
        }
    }

    public int GetRemainingPurchaseTimes() => ShopProxy.GetInstance().RecordOf(Package).RemainingPurchaseTimes;

    public bool CouldDisplay() => ShopSystem.GetInstance().CheckPackage(Package.id) == OnOffShelfStatus.OnShelf;

    public void Refresh()
    {
        Active = CouldDisplay();
        _end = CheckOnOffShelfFunction.EndOf(Package);
        _shownSeconds = -1;
        Redpoint.ActiveValue = Active && Package.IsFree && !IsSoldOut;
        if (IsSoldOut)
        {
            BuyButton.ShowUnavailable();
        }
        else
        {
            BuyButton.ShowPrice(Package);
        }

        ShowPackage(DropSystem.GetInstance().GetPossibleDrop(Package.goodsID).Items);
    }

    protected static void ShowBadge(Widget badge, Label label, string text)
    {
        label.Text = text;
        badge.Active = text.Length > 0;
    }

    protected abstract void ShowPackage(List<DropResultItem> goods);

    /// <summary>The text is empty for an offer without an end.</summary>
    protected abstract void ShowTimeLeft(string text);

    protected override void Tick(float seconds)
    {
        base.Tick(seconds);
        var left = Math.Max(0, (_end ?? 0) - TimeHelper.GetTimeStamp());
        if (Package != null && left != _shownSeconds)
        {
            _shownSeconds = left;
            ShowTimeLeft(left > 0 ? Localization.Format("商店界面文字key25", TimeHelper.GeneralTimeFormat_3Parts(left)) : "");
        }
    }

    private void OnSaleEnded(int packageID)
    {
        if (packageID == Package.id)
        {
            Refresh();
        }
    }

    private void OnPurchased(int packageID, bool success)
    {
        if (!IsDestroyed)
        {
            Refresh();
        }

        _onPurchased?.Invoke(packageID, success);
    }
}
