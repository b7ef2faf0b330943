/// <summary>Provides the bonuses of the union boss fight; there are none so far.</summary>
public sealed class UnionBossBuffSystem() : BaseSystem(SystemType_AttributeRelated.UnionBossBuffSystem);
