namespace Game.Events.Activities;

/// <summary>The dungeon party: settled dungeons drop its coins, each currency up to a cap for the run.</summary>
public sealed class ActivityCopyPartyProxy : ArchiveStore<ActivityCopyPartyProxy, RTSActivityCopyPartyData>, ICoinNumberMonitor
{
    private const CurrencyObtainPass Reason = CurrencyObtainPass.副本掉落活动;

    public ActivityCopyPartyProxy() => Shop = new PartyShop(ActivityType.COPY_PARTY, () => Data);

    public PartyShop Shop { get; }

    /// <summary>The caps of the running party by currency.</summary>
    public Dictionary<int, int> CoinLimitDic => Shop.Bundle?.activityInfo is { } info ? Pairs(info.Parameter1, info.Parameter2) : [];

    public bool IsPlaying() => Shop.Bundle != null;

    [GameStep(GamePhase.StartUp, 14, 3)]
    public void Init()
    {
        Shop.Init();
        foreach (var coin in Rows<ActivityInfo>.All.Where(info => info.activityType == ActivityType.COPY_PARTY)
            .SelectMany(info => info.Parameter1))
        {
            CoinProxy.GetInstance().ClearNumberMonitor(coin);
            CoinProxy.GetInstance().SetNumberMonitor(coin, this);
        }
    }

    /// <summary>Grants the party's coins for a settled dungeon level; nothing while no party runs.</summary>
    public DropResult DropFor(int levelType)
    {
        if (Shop.Bundle is not { activityInfo: var info } party
            || !Pairs(info.Parameter3, info.Parameter4).TryGetValue(levelType, out var dropID))
        {
            return new DropResult();
        }

        var coins = DropSystem.GetInstance().Drop(dropID, Reason);
        coins.Items.ForEach(coin => BIEventHelper.SendCrazyPartyGetCoin(party, coin.ID, coin.Count, levelType));
        return coins;
    }

    public long BeforeModify(int coinID, long num, MonitorOperation operation, CurrencyObtainPass pass, bool modifValue) =>
        operation == MonitorOperation.Plus && pass == Reason && CoinLimitDic.TryGetValue(coinID, out var cap)
            ? Shop.Allow(coinID, cap, num, modifValue)
            : num;

    [SoldDuring(Acquisition.CopyPartyPackage)]
    internal static long Run() => ActivitySystem.SalePeriodOf(ActivityType.COPY_PARTY);

    [Grants(Acquisition.CopyPartyPackage)]
    internal static void Grant(PaymentProductInfo product) => GetInstance().Shop.SendPackage(product.GameProductID);

    private static Dictionary<int, int> Pairs(int[] keys, IEnumerable<int> values) => keys.Zip(values).ToDictionary();

    private static Dictionary<int, int> Pairs(int[] keys, float[] values) => Pairs(keys, values.Select(value => (int)value));
}
