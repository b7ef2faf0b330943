namespace Game.Meta;

/// <summary>The buy button of anything: a store price on yellow, a price in a currency, "Free" or "Sold out".</summary>
public sealed class PriceButton : Button
{
    private int _currency;
    private long _price;
    private string _product = "";
    private bool _hearsPrices;
    private bool _warns;
    private Sprite? _face;

    /// <summary>Whether the button is switched off while the player is short, and says so itself.</summary>
    public bool NeedsMoney { get; set; }

    public override bool IsMain { get => base.IsMain && !HasPrice; set => base.IsMain = value; }

    public override bool IsGrave { get => base.IsGrave || HasPrice; set => base.IsGrave = value; }

    public override bool Interactable { get => base.Interactable && (!NeedsMoney || IsAffordable); set => base.Interactable = value; }

    /// <summary>What is paid in another currency is bought at another button; a price may rise.</summary>
    protected override int Purpose => HashCode.Combine(base.Purpose, _currency, _product);

    /// <summary>None for a price of the store, which is worth a look every time.</summary>
    protected override int Purchase => _currency == 0 ? 0 : HashCode.Combine(Purpose, _price);

    private bool HasPrice => _currency != 0 || _product.Length > 0;

    private bool IsAffordable => _currency == 0 || CoinProxy.GetInstance().CanAfford(_currency, _price);

    private PriceButtonComponents Parts => field ??= PriceButtonComponents.Bind(this);

    public void ShowProduct(string paymentID)
    {
        ShowFace("ui-btn-primary", PayProxy.GetInstance().DisplayProductPrice(paymentID));
        _product = paymentID;
        if (!_hearsPrices)
        {
            _hearsPrices = true;
            GameServer.GetInstance().PaymentProxy.AddProductItemsInfoListener(OnPriceKnown);
            Scope.Defer(() => GameServer.GetInstance().PaymentProxy.RemoveProductItemsInfoListener(OnPriceKnown));
        }
    }

    /// <summary>While the player is short the button is grey with a red price; it can be tapped all the same.</summary>
    public void ShowCost(int currency, long price)
    {
        var isDiamond = currency is GameConstants.CURRENCY_TYPE_DIAMOND or GameConstants.CURRENCY_TYPE_BLUE_DIAMOND;
        ShowFace(isDiamond ? "ui-btn-secondary" : "ui-btn-confirm", UIHelper.FormatCount(price), currency, price);
    }

    public void ShowFree() => ShowFace("ui-btn-confirm", Localization.Format("按钮免费"));

    /// <summary>Greys the button out with a word on why.</summary>
    public void ShowUnavailable(string key = "shop_sold_out")
    {
        ShowFace("ui-btn-disabled", Localization.Format(key));
        Interactable = false;
    }

    /// <summary>Of the packages only those for blue diamonds and those for fishing say beforehand that the player is short.</summary>
    public void ShowPrice(ShopPackage package)
    {
        if (package.IsFree)
        {
            ShowFree();
        }
        else if (package.IsSoldAtStore)
        {
            ShowProduct(package.paymentID);
        }
        else
        {
            ShowCost(package.currencyType, (long)package.price);
            _warns = package.currencyType == GameConstants.CURRENCY_TYPE_BLUE_DIAMOND
                || package.layoutType == ShopPackageLayout.FishShopCustomPanel;
        }
    }

    public override void OnClick(PointerEvent pointer)
    {
        if (base.Interactable && !Interactable)
        {
            UICommonTools.ShowShortage(_currency);
        }

        base.OnClick(pointer);
    }

    protected override void Tick(float seconds)
    {
        base.Tick(seconds);
        FollowWallet();
    }

    private void FollowWallet()
    {
        var isShort = _warns && !IsAffordable;
        Parts.Price.Color = UIHelper.PriceColor(!isShort);
        Sprite = isShort ? Art.Get("ui-btn-disabled") : _face ?? Sprite;
    }

    private void OnPriceKnown(string productID, string price)
    {
        if (productID == _product)
        {
            Parts.Price.Text = price;
        }
    }

    private void ShowFace(string sprite, string text, int currency = 0, long price = 0)
    {
        (_currency, _price, _product, _warns) = (currency, price, "", true);
        Interactable = true;
        Sprite = _face = Art.Get(sprite);
        UIHelper.SetImage(Parts.Icon, currency == 0 ? null : CurrencyHelper.GetCurrencyIconName(currency));
        Parts.Price.Text = text;
    }
}
