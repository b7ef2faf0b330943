namespace Game.Meta;

/// <summary>A group of rewards within a pool.</summary>
[Table("gacha_pool")]
public sealed record GachaRoleCardPoolTableData(
    int id, int poolID, [Field("GroupId")] int basicPoolGroupID, int weight, int showWeight, [Field("ShowText")] string showTextKey)
{
    public string showWeightString =>
        FormattableString.Invariant($"{showWeight * 100f / Math.Max(1, GetPoolTableDataList(poolID).Sum(row => row.showWeight)):F2}%");

    public GachaRoleCardBasePoolTableData[] Rewards =>
        [.. Rows<GachaRoleCardBasePoolTableData>.All.Where(row => row.groupID == basicPoolGroupID)];

    public static GachaRoleCardPoolTableData[] GetPoolTableDataList(int poolID) =>
        [.. Rows<GachaRoleCardPoolTableData>.All.Where(row => row.poolID == poolID)];

    /// <summary>Draws a group of the pool and then one of its rewards; null when either has nothing to give.</summary>
    public static GachaRoleCardBasePoolTableData? Random(int poolID)
    {
        var groups = GetPoolTableDataList(poolID);
        var group = groups.ElementAtOrDefault(groups.Length == 1 ? 0 : WeightedDraw.Index(groups, row => row.weight));
        var rewards = Array.FindAll(group?.Rewards ?? [], row => row.EnableJoin);
        return rewards.ElementAtOrDefault(rewards.Length == 1 ? 0 : WeightedDraw.Index(rewards, row => row.weight));
    }
}
