/*
 * Ties the shared milestone pass to the endless tower: progress is the highest completed layer,
 * and a purchase reaches OnGetVipSuccess with the product's key.
 */
namespace Game.Modes.Towers;

/// <summary>The endless tower's milestone pass.</summary>
public sealed class PataPassSystem()
    : MilestonePassSystem<PataPassSystem, RTSPataPassData, PataPassGroup, PataPassReward>(CurrencyObtainPass.爬塔通行证)
{
    public override int CurLayer => TowerProxy.GetInstance().MaxTowerLayerOfAlreadyCompleted;

    public override string TextPrefix => "爬塔通行证";

    public override Message GotVip => MSG_PATA_PASS_GET_VIP;

    public override Message<HashSet<int>> RedPoints => MSG_PATA_PASS_RED_POINT;

    protected override string FloorKey => "目标楼层文字";

    [GameStep(GamePhase.StartUp, 18, 4)]
    public void Init() => Start();

    // The players of two configurations get no red points from this pass.
    protected override void UpdateTime()
    {
        if (AccountSDKProxy.GetInstance().Config.ToLowerInvariant() is "h" or "i")
        {
            // Returning early skips the base update, so the flag must be cleared here or an
            // earlier value would stay. Lower-casing makes the match ignore case.
            HasRedpoint = false;
            return;
        }

        base.UpdateTime();
    }

    [Grants(Acquisition.TowerPass)]
    private static void Grant(PaymentProductInfo product) => GetInstance().OnGetVipSuccess(product.Key);
}
