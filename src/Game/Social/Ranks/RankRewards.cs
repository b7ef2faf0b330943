/// <summary>The gift that a leaderboard hands out once.</summary>
public static class RankRewards
{
    private const int StageDropConfig = 74;

    public static bool IsWaiting(RankType rankType) => rankType == RankType.STAGE && PlayerInfoProxy.GetInstance().StageRankReward;

    /// <summary>Grants the gift; null when there is none.</summary>
    public static DropResult? Claim(RankType rankType)
    {
        if (!IsWaiting(rankType))
        {
            return null;
        }

        PlayerInfoProxy.GetInstance().StageRankReward = false;
        var dropID = BaseConfig.Int(StageDropConfig);
        return dropID > 0 ? DropSystem.GetInstance().Drop(dropID, CurrencyObtainPass.排行榜) : null;
    }
}
