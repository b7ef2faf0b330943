using System.Globalization;

namespace Game.Core;

/// <summary>Reads big numbers from the tables.</summary>
public static class OperationDataHelper
{
    /// <summary>The number in a mantissa cell and a power cell of one row; a missing or unreadable cell raises an error.</summary>
    public static OperationData Create(string tableName, int id, string countName, string powerName) => OperationData.Create(
        float.Parse(TableDatas.GetData(tableName, id, countName) ?? "", CultureInfo.InvariantCulture),
        int.Parse(TableDatas.GetData(tableName, id, powerName) ?? "", CultureInfo.InvariantCulture));
}
