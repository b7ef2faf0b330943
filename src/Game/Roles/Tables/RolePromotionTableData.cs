namespace Game.Roles;

/// <summary>One promotion level: its level cap and the cost of the next star.</summary>
public sealed class RolePromotionTableData(TableDatas.RowHandle row)
{
    public int starNum { get; } = row.IntID;

    public int maxLevel { get; } = row.Int("LevelCap");

    public OperationData requiredGoldNum { get; } = OperationData.Create(row.Float("Gold"), row.Int("Gold_power"));

    public int requiredBreakCrystal { get; } = row.Int("Stone");

    /// <summary>-1 on the themed ladder, which needs no pieces.</summary>
    public int requiredPieceCount { get; } = row.Contains("Chip") ? row.Int("Chip") : -1;
}
