/// <summary>The star base event. So far it answers for a player without its VIP bonus.</summary>
public sealed class StarryBaseProxy : SingletonObject<StarryBaseProxy>
{
    public int GetMaxCurrency() => CurrencyHelper.GetFreeUpperLimit(GameConstants.CURRENCY_TYPE_STARRY_BASE_STEAL_SEIZE);
}
