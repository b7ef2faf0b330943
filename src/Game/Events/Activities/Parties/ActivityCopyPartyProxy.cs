namespace Game.Events.Activities;

/// <summary>The dungeon party: settled dungeons drop its coins, each currency up to a cap for the run.</summary>
public sealed class ActivityCopyPartyProxy() : PartyShopProxy<ActivityCopyPartyProxy, RTSActivityCopyPartyData>(ActivityType.COPY_PARTY)
{
    private const CurrencyObtainPass Reason = CurrencyObtainPass.副本掉落活动;

    /// <summary>The most of each coin in one run.</summary>
    public Dictionary<int, int> CoinLimitDic { get; private set; } = [];

    /// <summary>What a settled level of each dungeon drops.</summary>
    public Dictionary<int, int> LevelTypeDropDic { get; private set; } = [];

    [GameStep(GamePhase.StartUp, 14, 3)]
    public void Init()
    {
        ListenToCalendar();
        ListenToDays();
    }

    /// <summary>Grants the party's coins for a settled dungeon level; nothing while no party runs.</summary>
    public DropResult DropFor(int levelType)
    {
        if (Bundle is not { } party || !LevelTypeDropDic.TryGetValue(levelType, out var dropID))
        {
            return new DropResult();
        }

        var coins = DropSystem.GetInstance().Drop(dropID, Reason);
        coins.Items.ForEach(coin => BIEventHelper.SendCrazyPartyGetCoin(party, coin.ID, coin.Count, levelType));
        return coins;
    }

    [SoldDuring(Acquisition.CopyPartyPackage)]
    internal static long Run() => ActivitySystem.SalePeriodOf(ActivityType.COPY_PARTY);

    [Grants(Acquisition.CopyPartyPackage)]
    internal static void Grant(PaymentProductInfo product) => GetInstance().SendPackage(product.GameProductID);

    protected override void InitActConfig(ActivityInfo info)
    {
        base.InitActConfig(info);
        if (Pair(info.Parameter1, [.. info.Parameter2.Select(cap => (int)cap)]) is not { } caps)
        {
            return;
        }

        CoinLimitDic = caps;
        LevelTypeDropDic = Pair(info.Parameter3, info.Parameter4) ?? [];
        foreach (var coin in caps.Keys)
        {
            Watch(coin);
        }
    }

    protected override long CapOf(int source) => CoinLimitDic[source];

    protected override int? SourceOf(int coinID, CurrencyObtainPass pass) =>
        pass == Reason && CoinLimitDic.ContainsKey(coinID) ? coinID : null;
}
