namespace Game.Modes.Mining;

/// <summary>A prize for reaching a depth. They are claimed one at a time, the shallowest first.</summary>
[Table("mining_depthreward")]
public sealed record DepthReward(int ID, int Depth, int DropID)
{
    /// <summary>The prize to aim for, or the deepest one when all are claimed.</summary>
    public static DepthReward Next =>
        Rows<DepthReward>.All.Where(reward => !reward.IsClaimed).MinBy(reward => reward.Depth)
        ?? Rows<DepthReward>.All.MaxBy(reward => reward.Depth)!;

    public bool IsClaimed => Mine.DepthAward.GetValueOrDefault(Depth) != 0;

    public bool CanClaim => Mine.Depth >= Depth && !IsClaimed;

    private static RTSMining Mine => MiningProxy.GetInstance().Data;

    public DropResult? Claim()
    {
        if (!CanClaim)
        {
            return null;
        }

        Mine.DepthAward[Depth] = 1;
        return DropSystem.GetInstance().Drop(DropID, CurrencyObtainPass.矿井深度);
    }
}
