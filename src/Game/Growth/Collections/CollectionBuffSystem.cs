/// <summary>Provides the bonuses of role collections; there are none so far.</summary>
public sealed class CollectionBuffSystem() : BaseSystem(SystemType_AttributeRelated.CollectionBuffSystem);
