/*
 * Looks for rewards that point at nothing, across shop wares, gacha, check-in, pass and task
 * tables. Each table is handed to Check with one function that names a row and another that turns
 * it into drop items. Check flattens those items, asks DropTableCheck.Exists about each, and words
 * a message for the ones that fail.
 */
namespace Game.Meta;

/// <summary>Every prize and ware exists whose kind stands in another column, so that its title cannot name a table.</summary>
public sealed class PrizeTableCheck : ITableCheck
{
    /// <summary>
    /// The spreads are gathered when this is called, so the tables and caches must be loaded by
    /// then.
    /// </summary>
    public IEnumerable<string> FindProblems() =>
    [
        .. Check("activity_shopware", Rows<WareInfo>.All, row => row.Id, row => [row.Goods]),
        .. Check("activity_newshopware", Rows<PVPWareInfo>.All, row => row.Id, row => [row.Goods]),
        .. Check("gacha_pool_base", Rows<GachaRoleCardBasePoolTableData>.All, row => row.id, row => [row.ToReward()]),
        .. Check("turntable", Rows<RouletteTableData>.All, row => row.index, row => [row.Reward]),
        .. Check("checkin", Rows<CheckInRow>.All, row => row.Day, row => [row.Reward]),
        .. Check("encyclopaedia", Rows<IllustrationTableData>.All, row => row.Id,
            row => GameServer.GetInstance().TableCache.EcCacheData.GetItemIdsInIllustration(row.Id)
                .Select(item => new DropResultItem(DropContentItemType.Item, item, 1))),
        .. Check("battlepassaward", Rows<PassPoint.Item>.All, row => row.Id, row => [row.Prize.Goods]),
        .. Check("task_7daysaward", Rows<SevenDaysTaskProgressAwardTableData>.All, row => row.ID, row => row.Contents),
        .. Enum.GetValues<TaskModuleEnum>().SelectMany(module => Check($"{module}", TableCache.Get<TaskSystemData>().Of(module),
            task => task.taskID, task => task is NewPassTaskTableData rung ? rung.Prize.Contents : TaskRow.RewardsOf(task))),
    ];

    /// <summary>
    /// Null prizes are skipped as empty; a row with three prizes, two of them unknown, yields two
    /// messages.
    /// </summary>
    private static IEnumerable<string> Check<TRow, TId>(
        string table, IEnumerable<TRow> rows, Func<TRow, TId> id, Func<TRow, IEnumerable<DropResultItem?>> prizes) =>
        from row in rows
        from prize in prizes(row)
        where prize != null && !DropTableCheck.Exists(prize)
        select $"{table}, row {id(row)}: there is no {prize.Type} {prize.ID}";
}
