namespace Game.Roles;

/// <summary>A level cell that no screen shows.</summary>
public sealed class RoleHideCellTableData(TableDatas.RowHandle row, int hideCellIndex)
{
    public int hideCellIndex { get; } = hideCellIndex;

    public AttributeParametersMark mark { get; } = AttributeParametersMark.First(row[$"HideParameters{hideCellIndex}"]);

    public float value { get; } = row.Float($"HideGrowth{hideCellIndex}");

    /// <summary>0 or less never applies.</summary>
    public int unlockLevel { get; } = row.Int($"HideOpen{hideCellIndex}");
}
