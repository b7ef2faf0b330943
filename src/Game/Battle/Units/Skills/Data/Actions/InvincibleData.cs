namespace Game.Battle;

/// <summary>A number of hits that do no harm.</summary>
public sealed class InvincibleData(TableDatas.RowHandle row) : ISkillSubData
{
    public float lifeTime { get; } = row.Float("Param0");
    public int count { get; } = row.Int("Param1");
    public string prefabName { get; } = row.Text("Param2");
}
