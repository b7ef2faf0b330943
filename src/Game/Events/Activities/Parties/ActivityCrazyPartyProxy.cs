namespace Game.Events.Activities;

/// <summary>The cookie party: idling and mining drop cookies, each up to a cap for the run.</summary>
public sealed class ActivityCrazyPartyProxy : ArchiveStore<ActivityCrazyPartyProxy, RTSActivityCrazyPartyData>, ICoinNumberMonitor
{
    public const int Cookie = GameConstants.CURRENCY_TYPE_ACTIVITY_CRAZY_PARTY_COOKIE;

    private const int IdleCapConfig = 58;
    private const int MiningCapConfig = 59;
    private const int MiningWay = 9999;

    public ActivityCrazyPartyProxy() => Shop = new PartyShop(ActivityType.CRAZY_PARTY, () => Data);

    public enum CookieObtainAway
    {
        OnHook = 1,
        Mining = 2,
    }

    public PartyShop Shop { get; }

    public static long CapOf(CookieObtainAway source) =>
        BaseConfig.Long(source == CookieObtainAway.OnHook ? IdleCapConfig : MiningCapConfig);

    [GameStep(GamePhase.StartUp, 14, 2)]
    public void Init()
    {
        Shop.Init();
        CoinProxy.GetInstance().ClearNumberMonitor(Cookie);
        CoinProxy.GetInstance().SetNumberMonitor(Cookie, this);
    }

    public long BeforeModify(int coinID, long num, MonitorOperation operation, CurrencyObtainPass pass, bool modifValue)
    {
        if (operation != MonitorOperation.Plus || pass is not (CurrencyObtainPass.挂机 or CurrencyObtainPass.挖矿))
        {
            return num;
        }

        var isIdle = pass == CurrencyObtainPass.挂机;
        var source = isIdle ? CookieObtainAway.OnHook : CookieObtainAway.Mining;
        var allowed = Shop.Allow((int)source, CapOf(source), num, modifValue);
        if (modifValue && allowed > 0 && Shop.Bundle is { } party)
        {
            BIEventHelper.SendCrazyPartyGetCoin(party, coinID, allowed, isIdle
                ? LevelHelper.GetInstance().CurrentEpisodeIDOfMainType : MiningWay);
        }

        return allowed;
    }

    [SoldDuring(Acquisition.CrazyPartyPackage)]
    internal static long Run() => ActivitySystem.SalePeriodOf(ActivityType.CRAZY_PARTY);

    [Grants(Acquisition.CrazyPartyPackage)]
    internal static void Grant(PaymentProductInfo product) => GetInstance().Shop.SendPackage(product.GameProductID);
}
