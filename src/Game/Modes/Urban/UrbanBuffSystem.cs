/// <summary>Provides the bonuses of buffs found on chapter maps; there are none so far.</summary>
public sealed class UrbanBuffSystem() : BaseSystem(SystemType_AttributeRelated.UrbanBuffSystem);
