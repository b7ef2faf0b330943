namespace Game.Events.PurchaseEvents;

/// <summary>What the items of the two mini games cost when they run out.</summary>
public static class BlueDiamondPrices
{
    public const CurrencyObtainPass Reason = CurrencyObtainPass.击杀怪物;

    private const string Green = "#2FA84F";
    private const string Red = "#F2495F";
    private const int Currency = GameConstants.CURRENCY_TYPE_BLUE_DIAMOND;

    public static int Of(int currency) => TableDatas.GetRow(CurrencyHelper.TableName, currency).Int("BuleGem");

    /// <summary>A price beside what the player holds, green if that will do.</summary>
    public static string TextOf(int price)
    {
        var colour = CoinProxy.GetInstance().CanAfford(Currency, price) ? Green : Red;
        var held = CoinProxy.GetInstance().GetNumber(Currency);
        return $"<sprite name={CurrencyHelper.GetCurrencyIconName(Currency)}><color={colour}>{held}/{price}</color> ";
    }

    public static bool TryPay(int price) => CoinProxy.GetInstance().TrySpend(Currency, price, Reason);
}
