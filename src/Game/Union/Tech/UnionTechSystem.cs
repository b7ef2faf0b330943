/// <summary>Provides the bonuses of union research; there are none so far.</summary>
public sealed class UnionTechSystem() : BaseSystem(SystemType_AttributeRelated.UnionTechSystem);
