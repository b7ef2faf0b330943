namespace Game.Rewards;

/// <summary>
/// A button with a price. It follows the wallet by itself: while the player is short it looks dull with a red price. It still clicks, so
/// that the rule behind it can refuse and say why.
/// </summary>
public sealed class CostButton : Button
{
    private OperationData _price;
    private bool _looksAffordable = true;

    public int Currency { get; private set; }

    /// <summary>Whether the button is switched off while the player is short, and says so itself.</summary>
    public bool NeedsMoney { get; set; }

    /// <summary>Switch it off to keep the face given in the markup; otherwise diamonds are paid on blue and all else on green.</summary>
    public bool AutoFace { get; set; } = true;

    public override bool IsMain { get => base.IsMain && !HasPrice; set => base.IsMain = value; }

    public override bool IsGrave { get => base.IsGrave || HasPrice; set => base.IsGrave = value; }

    public override bool Interactable { get => base.Interactable && (!NeedsMoney || IsAffordable); set => base.Interactable = value; }

    public bool IsAffordable => Currency == 0 || CoinProxy.GetInstance().CanAfford(Currency, _price);

    /// <summary>What is paid in another currency is bought at another button; a price may rise.</summary>
    protected override int Purpose => HashCode.Combine(base.Purpose, Currency, HasPrice);

    protected override int Purchase => HasPrice ? HashCode.Combine(Purpose, _price) : 0;

    protected override bool LooksDisabled => !_looksAffordable || base.LooksDisabled;

    private bool HasPrice => Currency != 0 && _price > OperationData.Zero;

    private bool CostsDiamonds => Currency is GameConstants.CURRENCY_TYPE_DIAMOND or GameConstants.CURRENCY_TYPE_BLUE_DIAMOND;

    private CostButtonComponents Parts => field ??= CostButtonComponents.Bind(this);

    public void Show(int currency, OperationData price) => Show(currency, price, UIHelper.FormatAmount(price));

    public void Show(int currency, long price) => Show(currency, price, UIHelper.FormatCount(price));

    /// <summary>Shows what the player has beside the price, for a screen without their balance.</summary>
    public void ShowOwned(int currency, long price) =>
        Show(currency, price, $"{UIHelper.FormatBalance(currency)}/{UIHelper.FormatCount(price)}");

    /// <summary>Shows the price in the caller's own words.</summary>
    public void Show(int currency, OperationData price, string text)
    {
        (Currency, _price) = (currency, price);
        UIHelper.SetImage(Parts.Icon, currency == 0 ? null : CurrencyHelper.GetCurrencyIconName(currency));
        Parts.Price.Text = text;
        Parts.Cost.Active = text.Length > 0;
        if (AutoFace)
        {
            Sprite = Art.Get(CostsDiamonds ? "ui-btn-secondary" : "ui-btn-confirm");
        }

        Follow();
    }

    /// <summary>Shows a word such as "Max" or "Free" in place of a price.</summary>
    public void ShowText(string text) => Show(currency: 0, OperationData.Zero, text);

    /// <summary>Buys on a click. A player who is short is shown the ways to get more instead.</summary>
    public void Buys(Action buy) => Clicked.Set(() =>
    {
        if (IsAffordable)
        {
            buy();
        }
        else
        {
            UITipsHelper.DisplayTips(UITipsType.Shortage, Currency);
        }
    });

    public override void OnClick(PointerEvent pointer)
    {
        if (base.Interactable && !Interactable)
        {
            UICommonTools.ShowShortage(Currency);
        }

        base.OnClick(pointer);
    }

    protected override void Tick(float seconds)
    {
        base.Tick(seconds);
        Follow();
    }

    private void Follow()
    {
        Caption.Active = Caption.Text.Length > 0;
        if (_looksAffordable != IsAffordable)
        {
            _looksAffordable = !_looksAffordable;
            Parts.Price.Color = UIHelper.PriceColor(_looksAffordable);
        }
    }
}
