namespace Game.Meta;

/// <summary>The gala pass: short seasons of two tracks beside the main pass, on the same days for everyone.</summary>
public sealed class GalaPassSystem()
    : SeasonPassSystem<GalaPassSystem, RTSGalaPassData, GalaPassInfo, PassData>(CurrencyObtainPass.活动通行证)
{
    public override string View => nameof(UIGalaPassView);

    public override Message<string, PassState> StateChanged => MSG_GALA_PASS_CHANGE_STATE;

    public override Message LevelUp => MSG_GALA_PASS_LEVEL_UP;

    public override Message<VipEnum> GotVip => MSG_GALA_PASS_GET_VIP;

    /// <summary>Galas are for players who know the main pass.</summary>
    [GameStep(GamePhase.StartUp, 18, 3)]
    public void Init() => SystemManagement.WhenOpen(SystemIds.SeasonPass, SingletonManager.UserScope, Start);

    [SoldDuring(Acquisition.GalaPass)]
    internal static long Run() => GetInstance().SalePeriod;

    [Grants(Acquisition.GalaPass)]
    internal static void Grant(PaymentProductInfo product) => GetInstance().OnGetVipSuccess(product.Key);
}
