/*
 * Turns up to three attribute and value column pairs of a table row into TableAttributeValue
 * entries, with CacheAttributes calling TryCacheAttribute for each pair.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Game.Battle;

/// <summary>Reads the pairs of attribute cell and value cell of a table row.</summary>
public static class TableAttributeHelper
{
    public static List<TableAttributeValue> CacheAttributes(
        string tableName, string id, string att1, string value1, string att2, string value2, string att3, string value3)
    {
        List<TableAttributeValue> attributes = [];
        // Pairs with an empty attribute cell are skipped, so a position in the result need not
        // match the column number.
        foreach (var (att, value) in new[] { (att1, value1), (att2, value2), (att3, value3) })
        {
            if (TryCacheAttribute(tableName, id, att, value, out var attribute))
            {
                attributes.Add(attribute);
            }
        }

        return attributes;
    }

    public static bool TryCacheAttribute(
        string tableName, string id, string att, string value, [NotNullWhen(true)] out TableAttributeValue? attribute)
    {
        attribute = null;
        var cell = TableDatas.GetData(tableName, id, att);
        if (string.IsNullOrEmpty(cell))
        {
            return false;
        }

        // On failure number is 0, and after the log the entry is still returned with that value.
        if (!float.TryParse(TableDatas.GetData(tableName, id, value), CultureInfo.InvariantCulture, out var number))
        {
            Log.Error($"Table {tableName}, row {id}: {value} must be a number because {att} is filled.");
        }

        // Only the first role type counts: 1|2&102&101 yields role type 1, attribute 102, slot
        // 101.
        attribute = new TableAttributeValue(AttributeParametersMark.First(cell), number);
        return true;
    }
}
