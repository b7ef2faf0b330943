namespace Game.Meta;

/// <summary>The gala pass: a short season of two tracks, on the same days for everyone.</summary>
public sealed class GalaPassSystem : ArchiveStore<GalaPassSystem, RTSGalaPassData>
{
    /// <summary>The first Monday of the clock.</summary>
    private const long Origin = 4 * TimeHelper.SecondsPerDay;

    private SeasonCalendar? _calendar;

    public Season? Current => _calendar?.Current;

    public GalaPassInfo? Info => (GalaPassInfo?)Current?.Info;

    [GameStep(GamePhase.StartUp, 18, 3)]
    public void Init() => SystemManagement.WhenOpen(SystemIds.ActivityPass, SingletonManager.UserScope, () => Start(Origin));

    public void OnGetVipSuccess(string id)
    {
        if (Info is { } info && (id == info.AppleShopId || id == info.AppleShopId_plus))
        {
            Current!.Unlock(withLuxury: false, withLevels: true, id == info.AppleShopId_plus ? info.DropId : 0);
        }
    }

    public override void ChangeUser() => _calendar = null;

    [SoldDuring(Acquisition.GalaPass)]
    internal static long Run() => GetInstance().Current is { LeftTime: > 0 } season ? season.Data.closeTimestamp : SalePeriods.Over;

    [Grants(Acquisition.GalaPass)]
    internal static void Grant(PaymentProductInfo product) => GetInstance().OnGetVipSuccess(product.Key);

    internal void Start(long origin)
    {
        var calendar = _calendar = new SeasonCalendar(Rows<GalaPassInfo>.All, Data.PassDatas, CurrencyObtainPass.活动通行证, Data.SetDirty);
        calendar.Update(origin);
        SingletonManager.UserScope.EverySecond(() => calendar.Update(origin));
    }
}
