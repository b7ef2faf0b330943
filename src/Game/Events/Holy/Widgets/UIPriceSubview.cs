namespace Game.Events.Holy;

/// <summary>What the player has over what a step costs; it follows the wallet while it is on screen.</summary>
public sealed class UIPriceSubview : Row
{
    private HolyPrice _price;
    private long _owned;

    private UIPriceSubviewComponents Parts => field ??= UIPriceSubviewComponents.Bind(this);

    /// <param name="price">Null hides the tag.</param>
    public void Set(HolyPrice? price)
    {
        Active = price != null;
        if (price is { } shown)
        {
            _price = shown;
            Parts.Icon.Show(CurrencyHelper.GetCurrencyIconName(shown.Currency));
            RefreshCoin();
        }
    }

    protected override void Tick(float seconds)
    {
        if (CoinProxy.GetInstance().GetNumber(_price.Currency) != _owned)
        {
            RefreshCoin();
        }
    }

    private void RefreshCoin()
    {
        _owned = CoinProxy.GetInstance().GetNumber(_price.Currency);
        Parts.Amounts.Text = $"{UIHelper.FormatCount(_owned)}/{_price.Amount}";
        Parts.Amounts.Color = UIHelper.PriceColor(_price.IsAffordable);
    }
}
