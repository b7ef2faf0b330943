/*
 * Hands out one-time leaderboard gifts from flags in the player's profile: IsWaiting reads the
 * flag of a board, and Claim clears it and makes the drop.
 */
namespace Game.Social;

/// <summary>The gift that a leaderboard hands out once.</summary>
public static class RankRewards
{
    private const int StageDropConfig = 74;
    private const int OtherDropConfig = 75;

    private static PlayerInfoProxy Profile => PlayerInfoProxy.GetInstance();

    /// <summary>
    /// The tower gift also needs its system to be open; a board not named here has no gift.
    /// </summary>
    public static bool IsWaiting(RankType rankType) => rankType switch
    {
        RankType.STAGE => Profile.StageRankReward,
        RankType.TOWER => Profile.TowerRankReward && RankSystem.GetInstance().IsSystemOpen(rankType),
        RankType.FISH => Profile.FishRankReward,
        RankType.STARRYBASE => Profile.StarryBaseReward,
        RankType.Lord => Profile.LordRankReward,
        RankType.Slave => Profile.SlaveRankReward,
        _ => false,
    };

    /// <summary>Grants the gift; null when there is none.</summary>
    public static DropResult? Claim(RankType rankType)
    {
        if (!IsWaiting(rankType))
        {
            return null;
        }

        // Each line keeps its flag unless the board is its own: claiming FISH turns only
        // FishRankReward false. Clearing comes before the drop, so a second claim returns null.
        Profile.StageRankReward &= rankType != RankType.STAGE;
        Profile.TowerRankReward &= rankType != RankType.TOWER;
        Profile.FishRankReward &= rankType != RankType.FISH;
        Profile.StarryBaseReward &= rankType != RankType.STARRYBASE;
        Profile.LordRankReward &= rankType != RankType.Lord;
        Profile.SlaveRankReward &= rankType != RankType.Slave;
        var dropID = BaseConfig.Int(rankType == RankType.STAGE ? StageDropConfig : OtherDropConfig);
        // A configured drop of 0 or less also gives null.
        return dropID > 0 ? DropSystem.GetInstance().Drop(dropID, CurrencyObtainPass.排行榜) : null;
    }
}
