/// <summary>Provides the bonuses of remains; there are none so far.</summary>
public sealed class RemainSystem(SkillmentSystem skillmentSystem, int enableEquipRemainCount)
    : BaseSystem(SystemType_AttributeRelated.RemainSystem)
{
    public SkillmentSystem SkillmentSystem { get; } = skillmentSystem;

    public int EnableEquipRemainCount { get; } = enableEquipRemainCount;

    public int GetUnlockedRemainsCount() => 0;

    public int GetTotalRemainsCount() => 0;
}
