namespace Game.Growth;

/// <summary>The table of idle yields.</summary>
public sealed class OnHookSystemData : ITableCheck
{
    public const string TableName = "drop";

    /// <summary>Stands in for a level that is unknown or has no row.</summary>
    public const int DefaultDropID = 10001;

    public static OnHookTableData? GetTableData(int dropID) => Rows<OnHookTableData>.Find(dropID);

    public IEnumerable<string> FindProblems()
    {
        if (GetTableData(DefaultDropID) == null)
        {
            yield return $"{TableName}: row {DefaultDropID} is missing";
        }

        foreach (var row in Rows<OnHookTableData>.All)
        {
            if (row.DropTime.Length != row.DropTrueIDNew.Length || row.DropTime.Any(interval => interval < 1))
            {
                yield return $"{TableName} {row.dropID}: DropTime needs one interval above 0 for each drop of DropTrueIDNew";
            }
        }
    }
}
