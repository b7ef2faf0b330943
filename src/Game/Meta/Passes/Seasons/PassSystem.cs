namespace Game.Meta;

/// <summary>
/// The first season pass. It only runs for players whose save holds its start, until their season ends; then the latest pass takes over.
/// </summary>
public sealed class PassSystem() : SeasonPassSystem<PassSystem, RTSPassData, PassInfo, PassData>(CurrencyObtainPass.通行证)
{
    /// <summary>The season pass of the main screen: this one, or the latest pass once this one is retired.</summary>
    public static ISeasonPass Main => GetInstance().Abandon ? LatestPassSystem.GetInstance() : GetInstance();

    public bool Abandon => Data.SystemTimestamp == 0;

    public override string View => nameof(UIPassView);

    public override Message<string, PassState> StateChanged => MSG_PASS_CHANGE_STATE;

    public override Message LevelUp => MSG_PASS_LEVEL_UP;

    public override Message<VipEnum> GotVip => MSG_PASS_GET_VIP;

    protected override bool IsFollowing => !Abandon;

    /// <summary>The two largest units of the time left.</summary>
    public static string GetTimeStr(long leftTime)
    {
        var left = TimeSpan.FromSeconds(Math.Max(0, leftTime));
        return left switch
        {
            { Days: > 0 } => Localization.Format("通行证剩余时间描述1", left.Days, left.Hours),
            { Hours: > 0 } => Localization.Format("通行证剩余时间描述2", left.Hours, left.Minutes),
            { Minutes: > 0 } => Localization.Format("通行证剩余时间描述3", left.Minutes, left.Seconds),
            _ => Localization.Format("通行证剩余时间描述4", left.Seconds),
        };
    }

    [GameStep(GamePhase.StartUp, 18, 1)]
    public void Init()
    {
        if (!Abandon)
        {
            Start();
        }
    }

    [GameStep(GamePhase.StartUp, 52, 5)]
    public void OpenPopup_Login() => Introduce();

    [SoldDuring(Acquisition.SeasonPass)]
    internal static long Run() => GetInstance().SalePeriod;

    [Grants(Acquisition.SeasonPass)]
    internal static void Grant(PaymentProductInfo product) => GetInstance().OnGetVipSuccess(product.Key);

    // A start so long ago that no season is left must not keep the player from the latest pass either.
    protected override void OnClosed()
    {
        var time = Data.SystemTimestamp;
        Data.SystemTimestamp = 0;
        LatestPassSystem.GetInstance().InitForOld(time);
    }
}
