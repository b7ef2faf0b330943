namespace Game.Roles;

/// <summary>One hero level. <paramref name="expBefore"/> is the total experience at which it begins.</summary>
public sealed class RoleUpgradeTableData(TableDatas.RowHandle row, int expBefore)
{
    public int level { get; } = row.IntID;

    /// <summary>The experience needed to leave the level; 0 on the last.</summary>
    public int expForUpgrade { get; } = Math.Max(0, row.Int("Exp"));

    /// <summary>The currency granted on reaching the level.</summary>
    public int rewardType { get; } = row.Int("RewardType");

    public int rewardNum { get; } = row.Int("Reward");

    /// <summary>The total experience at which the next level begins.</summary>
    public int maxExpOfThisLevel => expBefore + expForUpgrade;
}
