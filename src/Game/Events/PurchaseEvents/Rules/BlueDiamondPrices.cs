namespace Game.Events.PurchaseEvents;

/// <summary>What the items of the two mini games cost when they run out.</summary>
public static class BlueDiamondPrices
{
    public const CurrencyObtainPass Reason = CurrencyObtainPass.击杀怪物;

    public static int Of(int currency) => TableDatas.GetRow(CurrencyHelper.TableName, currency).Int("BuleGem");

    public static bool TryPay(int price) => CoinProxy.GetInstance().TrySpend(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, price, Reason);
}
