namespace Game.Battle;

/// <summary>A heal by a share of the target's maximum HP.</summary>
public sealed class RecoverData(TableDatas.RowHandle row) : ISkillSubData
{
    public float recoverPr { get; } = row.Float("Param1");
}
