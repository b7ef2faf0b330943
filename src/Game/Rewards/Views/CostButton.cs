namespace Game.Rewards;

/// <summary>
/// A button with a price. It follows the wallet by itself: while the player is short it is grey with a red price, and a tap opens
/// the lack pop-up instead of clicking. Paying is up to the listener.
/// </summary>
public sealed class CostButton : Button
{
    private OperationData _price;
    private bool _isAffordable = true;

    public int Currency { get; private set; }

    /// <summary>Switch it off for any other reason to refuse; <see cref="Button.Refused"/> can then say why.</summary>
    public bool Available { get; set; } = true;

    /// <summary>Switch it off to keep the face given in the markup; otherwise diamonds are paid on blue and all else on green.</summary>
    public bool AutoFace { get; set; } = true;

    /// <summary>Whether a tap without the money opens the lack pop-up.</summary>
    public bool OffersHelp { get; set; } = true;

    private CostButtonComponents Parts => field ??= CostButtonComponents.Bind(this);

    public void Show(int currency, OperationData price) => Show(currency, price, UIHelper.FormatAmount(price));

    public void Show(int currency, long price) => Show(currency, price, UIHelper.FormatCount(price));

    /// <summary>Shows a word such as "Max" or "Free" in place of a price.</summary>
    public void ShowText(string text, bool available)
    {
        Available = available;
        Show(currency: 0, OperationData.Zero, text);
    }

    public override void OnClick(PointerEvent pointer)
    {
        Follow();
        if (Available && !_isAffordable && OffersHelp)
        {
            UILackView.Show(Currency);
        }

        base.OnClick(pointer);
    }

    protected override void Tick(float seconds)
    {
        base.Tick(seconds);
        Follow();
    }

    private void Show(int currency, OperationData price, string text)
    {
        (Currency, _price) = (currency, price);
        UIHelper.SetImage(Parts.Icon, currency == 0 ? null : CurrencyHelper.GetCurrencyIconName(currency));
        Parts.Price.Text = text;
        if (AutoFace)
        {
            var isDiamond = currency is GameConstants.CURRENCY_TYPE_DIAMOND or GameConstants.CURRENCY_TYPE_BLUE_DIAMOND;
            Sprite = Art.Get(isDiamond ? "ui-btn-secondary" : "ui-btn-confirm");
        }

        Follow();
    }

    private void Follow()
    {
        Caption.Active = Caption.Text.Length > 0;
        var isAffordable = Currency == 0 || CoinProxy.GetInstance().CanAfford(Currency, _price);
        if (isAffordable != _isAffordable)
        {
            _isAffordable = isAffordable;
            Parts.Price.Color = UIHelper.PriceColor(isAffordable);
        }

        Interactable = Available && isAffordable;
    }
}
