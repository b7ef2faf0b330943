namespace Game.Modes.Arena;

// What new opponents cost.
public sealed partial class ArenaProxy
{
    private const int MaxRefreshTimesCount = 5;
    private const int RefreshPriceConfig = 66;
    private const int FreeRefreshConfig = 415;

    private readonly OwedPrice _refresh = new("arena opponents", CurrencyObtainPass.竞技场);

    public int FreeRefreshesLeft => Math.Max(0, BaseConfig.Int(FreeRefreshConfig) - Data.RefreshTimes);

    /// <summary>The price climbs from the third refresh of the day to the fifth.</summary>
    public (int Currency, int Amount) RefreshPrice =>
        (BaseConfig.Int(RefreshPriceConfig), BaseConfig.Int(RefreshPriceConfig, Math.Clamp(Data.RefreshTimes, 2, 4)));

    public void AddRefreshTimes() => Data.RefreshTimes = Math.Min(MaxRefreshTimesCount, Data.RefreshTimes + 1);

    /// <param name="list">The opponents that are to be replaced; an empty list when they could not be fetched.</param>
    public void OweRefresh(PvpFightList list)
    {
        if (FreeRefreshesLeft == 0)
        {
            _refresh.Owe(RefreshPrice.Currency, RefreshPrice.Amount, list.FightList.Count > 0 ? list.GoldTimeStamp : long.MaxValue);
        }
    }

    /// <summary>New opponents have come.</summary>
    public void PayRefresh()
    {
        _refresh.Pay();
        AddRefreshTimes();
        MSG_TASK_ARENA_ACTIVATE_REFRESH_OPPONENTS.Post();
    }

    public void MissRefresh() => _refresh.MissAnswer();

    /// <summary>Pays for new opponents whose arrival got lost, now that the server shows them.</summary>
    public void SettleRefresh(PvpFightList list)
    {
        if (_refresh.Settle(list.GoldTimeStamp))
        {
            AddRefreshTimes();
        }
    }
}
