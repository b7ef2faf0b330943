using static Game.Meta.PassPoint.ItemEnum;

namespace Game.Meta;

/// <summary>The main season pass: three tracks, counted from the day on which it unlocked or its predecessor began.</summary>
public sealed class LatestPassSystem()
    : SeasonPassSystem<LatestPassSystem, RTSLatestPassData, LatestPassInfo, LatestPassData>(CurrencyObtainPass.通行证)
{
    public override string View => nameof(UILatestPassView);

    public override Message<string, PassState> StateChanged => MSG_PASS_CHANGE_STATE;

    public override Message LevelUp => MSG_PASS_LEVEL_UP;

    public override Message<VipEnum> GotVip => MSG_PASS_GET_VIP;

    /// <summary>The price of one level.</summary>
    public int LvCost => ((LatestPassInfo?)CurPassBundle?.PassInfo)?.LvCost ?? 0;

    [GameStep(GamePhase.StartUp, 18, 2)]
    public void Init()
    {
        if (PassSystem.GetInstance().Abandon)
        {
            SystemManagement.WhenOpen(SystemIds.SeasonPass, SingletonManager.UserScope, OnSystemOpen);
        }
    }

    /// <summary>Goes on with the count of the retired first pass.</summary>
    public void InitForOld(long time)
    {
        Data.SystemTimestamp = time;
        Start();
    }

    [GameStep(GamePhase.StartUp, 52, 6)]
    public void OpenPopup_Login() => Introduce();

    /// <summary>The next prize of the paid tracks, reached or not; without such a track, the top.</summary>
    public override int GetRewardIndex()
    {
        if (CurPassBundle is not { } bundle)
        {
            return 0;
        }

        var (data, count) = (bundle.PassData, bundle.PassInfo.PointInfo.Count);
        var next = Enumerable.Range(1, count).FirstOrDefault(
            level => !data.IsClaimed(vip1, level) || (data.Owns(vip2) && !data.IsClaimed(vip2, level)), defaultValue: 1);
        return next - 1;
    }

    public bool AddLevel(int lv)
    {
        if (CurPassBundle is not { } bundle || lv < 1
            || !CoinProxy.GetInstance().TrySpend(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, (long)lv * LvCost, CurrencyObtainPass.通行证))
        {
            return false;
        }

        AddScore(bundle, lv * bundle.PassInfo.LvExp);
        return true;
    }

    [SoldDuring(Acquisition.LatestPass)]
    internal static long Run() => GetInstance().SalePeriod;

    [Grants(Acquisition.LatestPass)]
    internal static void Grant(PaymentProductInfo product) => GetInstance().OnGetVipSuccess(product.Key);

    protected override void OnStarted() => AlchemySystem.GetInstance().OnPassStart(PassId);

    private void OnSystemOpen()
    {
        if (Data.SystemTimestamp == 0)
        {
            Data.SystemTimestamp = TimeHelper.GetTimeStamp_Zero();
        }

        Start();
    }
}
