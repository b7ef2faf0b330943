namespace Game.Tests;

/// <summary>The player's currencies; every test has these members in scope.</summary>
public static class TestWallet
{
    public static CoinProxy Wallet => CoinProxy.GetInstance();

    public static long Diamonds => Balance(GameConstants.CURRENCY_TYPE_DIAMOND);

    public static long Balance(int currency) => (long)Wallet.GetBalance(currency);

    public static void Give(int currency, long amount) => Wallet.Gain(currency, amount, CurrencyObtainPass.Default);
}
