namespace Game.Battle;

/// <summary>Collects the faults that a table check finds.</summary>
public sealed class TableProblems : List<string>
{
    /// <summary>Notes a fault unless the rule holds.</summary>
    public void Require(bool holds, TableDatas.RowHandle row, string column, string rule)
    {
        if (!holds)
        {
            Add($"{row.Name}, row {row.ID}, column {column}: {rule}");
        }
    }

    /// <summary>A filled cell must name an attribute and a slot.</summary>
    public void RequireMark(TableDatas.RowHandle row, string column)
    {
        var mark = AttributeParametersMark.First(row[column]);
        var isSound = mark.parameterType != AttributeFormulaParameters.Type.Invalid
            && TableDatas.HasId(AttributeMsgTableData.TableName, mark.affectedAttributeID);
        Require(isSound || row.Text(column) == "", row, column, "must name a role type, a known attribute and a formula slot");
    }
}
