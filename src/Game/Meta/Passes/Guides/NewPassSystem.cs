/*
 * Binds the shared guide pass logic to the rookie pass: the task module and currency reason go to
 * the base constructor, and the overrides name its product and messages. Init starts it in the
 * StartUp phase. Run gives the sale period, and Grant hands a paid product's key to
 * OnGetVipSuccess.
 */
namespace Game.Meta;

/// <summary>The rookie pass. It keeps no period of its own; the activity calendar presents it.</summary>
public sealed class NewPassSystem() : GuidePassSystem<NewPassSystem, RTSNewPassData>(TaskModuleEnum.NewPassTask, CurrencyObtainPass.新手通行证)
{
    private const int ProductConfig = 45;

    public override string AppleShopId => BaseConfig.Text(ProductConfig);

    public override Message Refreshed => MSG_NEW_PASS_REFRESH;

    public override Message GotVip => MSG_NEW_PASS_GET_VIP;

    [GameStep(GamePhase.StartUp, 18, 6)]
    public void Init() => Start();

    protected override void SendToBI_GetReward(int taskID) => BIEventHelper.SendEvent(
        "BeginnerBattlePass", ("beginnerbattlepass_have", IsVip ? "1" : "0"), ("beginnerbattlepass_id", $"{taskID}"));

    [SoldDuring(Acquisition.GuidePass)]
    private static long Run() => ActivitySystem.SalePeriodOf(ActivityType.NEWPASS);

    [Grants(Acquisition.GuidePass)]
    private static void Grant(PaymentProductInfo product) => GetInstance().OnGetVipSuccess(product.Key);
}
