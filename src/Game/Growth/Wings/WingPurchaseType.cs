namespace Game.Growth;

/// <summary>How a player comes by a skin of the wings. Patterns unlock every one that is not free.</summary>
public enum WingPurchaseType
{
    Free,

    /// <summary>For patterns only; the price is that of star 0.</summary>
    Price,

    /// <summary>Also sold outright at the store.</summary>
    Product,

    /// <summary>Its patterns are among the prizes of a monster stomp.</summary>
    MonsterStomp,
}
