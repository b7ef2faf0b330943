namespace Protocol.@enum;

/// <summary>The currency kinds of the player messages.</summary>
public enum CurrencyType
{
    CURRENCY_POTION = 1,
    CURRENCY_DIAMOND = 2,
}
