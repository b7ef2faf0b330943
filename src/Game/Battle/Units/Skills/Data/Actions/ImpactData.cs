namespace Game.Battle;

/// <summary>Direct damage, which may grow from one impact to the next in a cycle.</summary>
public sealed class ImpactData(TableDatas.RowHandle row) : ISkillSubData
{
    private int _impactIndex;

    public int increaseCount { get; } = row.Int("Param1");
    public float increaseValue { get; } = row.Float("Param2");

    public void Prepare() => _impactIndex = 0;

    /// <summary>The extra damage addition of this impact; the call counts it.</summary>
    public float GetIncreaseDamage() => increaseValue * (_impactIndex++ % Math.Max(1, increaseCount));
}
