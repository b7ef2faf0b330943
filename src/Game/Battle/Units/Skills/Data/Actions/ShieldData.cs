namespace Game.Battle;

/// <summary>A shield as strong as a share of the caster's maximum HP.</summary>
public sealed class ShieldData(TableDatas.RowHandle row) : ISkillSubData
{
    public float lifeTime { get; } = row.Float("Param0");
    public float shieldPr { get; } = row.Float("Param1");
    public string prefabName { get; } = row.Text("Param2");
}
