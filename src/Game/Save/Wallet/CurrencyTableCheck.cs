namespace Game.Save;

/// <summary>The wallet holds each currency that the table names.</summary>
public sealed class CurrencyTableCheck : ITableCheck
{
    public IEnumerable<string> FindProblems() =>
        from row in TableDatas.GetRows(CurrencyHelper.TableName)
        where row.IntID > GameConstants.NewestCurrency
        select $"currency {row.IntID}: the wallet ends with GameConstants.NewestCurrency, which is {GameConstants.NewestCurrency}";
}
