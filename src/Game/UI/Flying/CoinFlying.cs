namespace Game.UI;

/// <summary>Flies the icons of a currency: one for each unit of a small gain, else five.</summary>
public sealed class CoinFlying : FlyingBase
{
    private const int MostCoins = 5;

    /// <summary>The callback runs once for each icon that lands.</summary>
    public void StartFly(int coinType, Vector2 startPos, int count, bool flyingOnUI, Action? downCallBack = null)
    {
        LandingSound = coinType is GameConstants.CURRENCY_TYPE_DIAMOND or GameConstants.CURRENCY_TYPE_BLUE_DIAMOND ? "gem" : "coin";
        var icons = count is >= 1 and <= MostCoins ? count : MostCoins;
        Fly(CurrencyHelper.GetCurrencyIconName(coinType), startPos, icons, flyingOnUI, downCallBack);
    }
}
