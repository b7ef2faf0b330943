namespace Game.Players;

/// <summary>The titles from the lowest to the highest.</summary>
public sealed class TitleTableDatas : ITableCache
{
    public const string TableName = "title";

    public TitleTableDatas()
    {
        var rows = TableDatas.GetRows(TableName).OrderBy(TitleTableData.Threshold).ToList();
        tableDatas = [.. rows.Select((row, index) => new TitleTableData(row, index, index == rows.Count - 1))];
    }

    public IReadOnlyList<TitleTableData> tableDatas { get; }

    /// <summary>The highest title whose threshold is strictly below the fighting capacity.</summary>
    public TitleTableData? GetMatchingResult(OperationData playerFCV) => tableDatas.LastOrDefault(title => title.fcv < playerFCV);
}
