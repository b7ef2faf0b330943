namespace Game.Growth;

/// <summary>One currency of a price of the wings; the amount is red while the player is short.</summary>
public sealed class WingCost : Image
{
    private WingCostComponents Parts => field ??= WingCostComponents.Bind(this);

    public void Show(int currency, int amount)
    {
        Parts.Icon.Show(CurrencyHelper.GetCurrencyIconName(currency));
        UIHelper.SetPrice(Parts.Amount, currency, OperationData.Create(amount, 0));
    }
}
