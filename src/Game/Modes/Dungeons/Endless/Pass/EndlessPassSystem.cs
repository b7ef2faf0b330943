namespace Game.Modes.Dungeons;

/// <summary>The endless dungeon's milestone pass.</summary>
public sealed class EndlessPassSystem : ArchiveStore<EndlessPassSystem, RTSEndlessPassData>
{
    public MilestonePass Pass =>
        new(Rows<MilestoneGroup.Endless>.All, Rows<MilestoneReward.Endless>.All, Data, CurLayer, CurrencyObtainPass.地牢通行证);

    public bool HasRedpoint =>
        MilestonePass.HasClaimable(Rows<MilestoneGroup.Endless>.All, Rows<MilestoneReward.Endless>.All, Data, CurLayer);

    private static int CurLayer => Math.Max(0, EndlessDungeonProxy.GetInstance().GetCompletedLayer());

    [Grants(Acquisition.EndlessPass)]
    internal static void Grant(PaymentProductInfo product) => GetInstance().Pass.OnGetVipSuccess(product.Key);
}
