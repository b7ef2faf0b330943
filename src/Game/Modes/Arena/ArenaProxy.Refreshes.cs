/*
 * Decides whether a request for new opponents is free or paid, and counts it once the list
 * arrives. A prompt answer and a late one both end in CountRefresh, which raises the daily counter
 * and posts the task message.
 */
namespace Game.Modes.Arena;

// What new opponents cost.
public sealed partial class ArenaProxy
{
    private const int MaxRefreshTimesCount = 5;
    private const int RefreshPriceConfig = 66;
    private const int FreeRefreshConfig = 415;

    /// <summary>
    /// A field initializer cannot use this instance, so the late booking goes through GetInstance.
    /// </summary>
    private readonly KeptDeed<PvpFightList> _refresh = new("pvpfightlist")
    {
        Pass = CurrencyObtainPass.竞技场,
        BookLate = static _ => GetInstance().CountRefresh(),
        IsShownLate = true,
        IsGet = true,
    };

    public int FreeRefreshesLeft => Math.Max(0, BaseConfig.Int(FreeRefreshConfig) - Data.RefreshTimes);

    /// <summary>The price climbs from the third refresh of the day to the fifth.</summary>
    public (int Currency, int Amount) RefreshPrice =>
        (BaseConfig.Int(RefreshPriceConfig), BaseConfig.Int(RefreshPriceConfig, Math.Clamp(Data.RefreshTimes, 2, 4)));

    /// <summary>
    /// Free and paid refreshes share this counter, which stops at 5.
    /// </summary>
    public void AddRefreshTimes() => Data.RefreshTimes = Math.Min(MaxRefreshTimesCount, Data.RefreshTimes + 1);

    /// <summary>Asks for new opponents, who are paid for only once they are there.</summary>
    public void RequestOpponents(Action<PvpFightList> onReceived, Action onFailure)
    {
        // Decided once, so that the price and the refreshType sent always agree.
        var isFree = FreeRefreshesLeft > 0;
        _refresh.Post(
            ArenaFights.Deed,
            isFree ? default : RefreshPrice,
            list =>
            {
                // Counted before the callback, which can then read the new price and the free
                // refreshes left.
                CountRefresh();
                onReceived(list);
            },
            onFailure,
            ("refresh", "true"),
            ("refreshType", isFree ? PvpFightList.FreeRefresh : PvpFightList.PaidRefresh));
    }

    private void CountRefresh()
    {
        AddRefreshTimes();
        MSG_TASK_ARENA_ACTIVATE_REFRESH_OPPONENTS.Post();
    }
}
