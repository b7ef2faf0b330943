namespace Game.Modes.Towers;

/// <summary>The endless tower's milestone pass.</summary>
public sealed class PataPassSystem : ArchiveStore<PataPassSystem, RTSPataPassData>
{
    public MilestonePass Pass =>
        new(Rows<MilestoneGroup.Tower>.All, Rows<MilestoneReward.Tower>.All, Data, CurLayer, CurrencyObtainPass.爬塔通行证);

    public bool HasRedpoint => MilestonePass.HasClaimable(Rows<MilestoneGroup.Tower>.All, Rows<MilestoneReward.Tower>.All, Data, CurLayer);

    private static int CurLayer => Math.Max(0, TowerProxy.GetInstance().MaxTowerLayerOfAlreadyCompleted);

    [Grants(Acquisition.TowerPass)]
    internal static void Grant(PaymentProductInfo product) => GetInstance().Pass.OnGetVipSuccess(product.Key);
}
