namespace Game.Battle;

/// <summary>An attribute bonus that lasts for a while.</summary>
public sealed class BuffData(TableDatas.RowHandle row) : ISkillSubData
{
    public float lifeTime { get; } = row.Int("Param0");
    public IReadOnlyList<AttributeParametersMark> marks { get; } = AttributeParametersMark.ReadString_A(row.Text("Param1"));

    /// <summary>The buff stays until it is replaced or the unit's skills are reset.</summary>
    public bool ignoreTime { get; } = row.Int("Param2") == 1;

    public float attributeValue { get; } = row.Float("Param4");
    public string prefabName { get; } = row.Text("Param5");
}
