/*
 * Pairs a currency with an amount; Pay does not consult IsAffordable, so callers must ask it
 * first.
 */
namespace Game.Events.Holy;

public readonly record struct HolyPrice(int Currency, int Amount)
{
    public bool IsAffordable => CoinProxy.GetInstance().GetNumber(Currency) >= Amount;

    public void Pay() =>
        CoinProxy.GetInstance().OperateCoin(Currency, Amount, MonitorOperation.Minus, isLimit: true, CurrencyObtainPass.圣境);
}
