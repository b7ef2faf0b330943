global using FieldAttribute = Game.Config.TableDatas.FieldAttribute;

namespace Game.Config;

public static partial class TableDatas
{
    /// <summary>Binds a member of a row record to a column; a list of pairs takes its second halves from the secondary column.</summary>
    [AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Parameter)]
    public sealed class FieldAttribute(
        string fieldName, bool primary = false, char delimiter = CellParser.ListDelimiter, string? secondaryName = null) : Attribute
    {
        public string FieldName => fieldName;
        public bool Primary => primary;
        public char ArrayDelimiter => delimiter;
        public string? SecondaryName => secondaryName;

        /// <summary>Leaves a row out whose cell is blank, where a default would open what the cell is to keep shut.</summary>
        public bool IsRequired { get; init; }
    }
}
