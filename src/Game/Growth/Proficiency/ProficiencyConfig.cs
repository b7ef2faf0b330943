namespace Game.Growth;

/// <summary>A page of the mastery tree: its tables, its currency and where its levels are saved.</summary>
public sealed record ProficiencyConfig(string TableName, string SubTableName, int KeyID, Func<KwdDictionary<int, int>> Levels)
{
    public static readonly IReadOnlyList<ProficiencyConfig> Configs =
    [
        new("proficient", "proficient_subset", GameConstants.CURRENCY_TYPE_MASTER_VALUE, () => ProficiencyProxy.GetInstance().Data.Data),
        new(
            "proficient_promotion",
            "proficient_promotionsubset",
            GameConstants.CURRENCY_TYPE_BREAK_MASTER_VALUE,
            () => ProficiencyBreakProxy.GetInstance().Data.Data),
    ];

    public List<ProficiencyItem> ReadItems()
    {
        var levels = TableDatas.GetRows(SubTableName).OrderBy(level => level.IntID).ToLookup(level => level.Int("ProficientID"));
        return [.. TableDatas.GetRows(TableName).Select(row => new ProficiencyItem(row, [.. levels[row.IntID]]))];
    }
}
