/*
 * Tells the shared party base which coin to watch, which source a gain belongs to and how much
 * that source may yield. Idling and mining are counted apart, each against its own cap from the
 * base configuration. The caps are filled when the activity starts or is resumed, and each booked
 * gain is also reported while the party runs.
 */
namespace Game.Events.Activities;

/// <summary>The cookie party: idling and mining drop cookies, each up to a cap for the run.</summary>
public sealed class ActivityCrazyPartyProxy() : PartyShopProxy<ActivityCrazyPartyProxy, RTSActivityCrazyPartyData>(ActivityType.CRAZY_PARTY)
{
    public const int Cookie = GameConstants.CURRENCY_TYPE_ACTIVITY_CRAZY_PARTY_COOKIE;

    private const int IdleCapConfig = 58;
    private const int MiningCapConfig = 59;
    private const int MiningWay = 9999;

    public enum CookieObtainAway
    {
        OnHook = 1,
        Mining = 2,
    }

    /// <summary>The most cookies of each source in one run.</summary>
    public Dictionary<CookieObtainAway, long> UpperLimitDic { get; } = [];

    [GameStep(GamePhase.StartUp, 14, 2)]
    public void Init()
    {
        ListenToCalendar();
        ListenToDays();
    }

    /// <summary>
    /// Idle cookies are reported with the player's current main episode, mined ones with the fixed
    /// way 9999.
    /// </summary>
    public override void AddObtainCookieNum(int id, long num)
    {
        base.AddObtainCookieNum(id, num);
        if (Bundle is { } party)
        {
            BIEventHelper.SendCrazyPartyGetCoin(party, Cookie, num, id == (int)CookieObtainAway.OnHook
                ? LevelHelper.GetInstance().CurrentEpisodeIDOfMainType : MiningWay);
        }
    }

    [SoldDuring(Acquisition.CrazyPartyPackage)]
    internal static long Run() => ActivitySystem.SalePeriodOf(ActivityType.CRAZY_PARTY);

    [Grants(Acquisition.CrazyPartyPackage)]
    internal static void Grant(PaymentProductInfo product) => GetInstance().SendPackage(product.GameProductID);

    /// <summary>
    /// CapOf indexes the dictionary directly, so both caps must be in place before a source is
    /// looked up; a missing one would throw.
    /// </summary>
    protected override void InitActConfig(ActivityInfo info)
    {
        base.InitActConfig(info);
        UpperLimitDic[CookieObtainAway.OnHook] = BaseConfig.Long(IdleCapConfig);
        UpperLimitDic[CookieObtainAway.Mining] = BaseConfig.Long(MiningCapConfig);
        Watch(Cookie);
    }

    protected override long CapOf(int source) => UpperLimitDic[(CookieObtainAway)source];

    /// <summary>
    /// The pass alone decides the source. Null stands for a gain from anywhere else, which has no
    /// source here and so no cap to look up.
    /// </summary>
    protected override int? SourceOf(int coinID, CurrencyObtainPass pass) => pass switch
    {
        CurrencyObtainPass.挂机 => (int)CookieObtainAway.OnHook,
        CurrencyObtainPass.挖矿 => (int)CookieObtainAway.Mining,
        _ => null,
    };
}
