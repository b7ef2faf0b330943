namespace Game.Rewards;

/// <summary>A handful of rewards of several kinds and qualities, for the samples of views.</summary>
public static class SampleRewards
{
    /// <summary>The one of these that can give the most kinds of things.</summary>
    public static T Richest<T>(IEnumerable<T> rows, Func<T, int> dropOf) =>
        rows.MaxBy(row => DropSystem.GetInstance().GetPossibleDrop(dropOf(row)).Items.Count)!;

    public static DropResult Create(int count = 8)
    {
        var props = TableDatas.GetRows("item").OrderByDescending(row => row.Int("Quality")).DistinctBy(row => row.Int("Quality")).ToList();
        var role = TableDatas.GetRows("lead").Last().IntID;
        DropResultItem[] items =
        [
            new(DropContentItemType.Currency, GameConstants.CURRENCY_TYPE_DIAMOND, 120),
            new(DropContentItemType.Currency, GameConstants.CURRENCY_TYPE_GOLD, (OperationData)4.8e6),
            new(DropContentItemType.Item, props[0].IntID, 1),
            new(DropContentItemType.RolePiece, role, 15),
            new(DropContentItemType.Role, role, 1),
            new(DropContentItemType.Item, props[^2].IntID, 6),
            new(DropContentItemType.HookCurrency, GameConstants.CURRENCY_TYPE_GOLD, 120),
            new(DropContentItemType.Currency, GameConstants.CURRENCY_TYPE_EXP_CRYSTAL, 350),
        ];
        return new DropResult(items.Take(count));
    }
}
