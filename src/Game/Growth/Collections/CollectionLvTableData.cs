/*
 * Holds what a constellation gives at one level, turning three pairs of columns into marked values
 * that CollectionBuffSystem adds up.
 */
namespace Game.Growth;

/// <summary>What a constellation gives with so many stars lit.</summary>
[Table("collection_lv")]
public sealed record CollectionLvTableData(
    int id, int lv, int GroupID,
    string AttributeParameters1, float Value1, string AttributeParameters2, float Value2, string AttributeParameters3, float Value3)
{
    /// <summary>
    /// Column order matters, since GetAttributeAdditionByGroup lists only the first two entries.
    /// Each access builds a new array.
    /// </summary>
    public TableAttributeValue[] markAndValues =>
    [
        new(AttributeParametersMark.First(AttributeParameters1), Value1),
        new(AttributeParametersMark.First(AttributeParameters2), Value2),
        new(AttributeParametersMark.First(AttributeParameters3), Value3),
    ];
}
