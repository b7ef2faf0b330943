/// <summary>Provides the bonuses of active blessings; there are none so far.</summary>
public sealed class BlessingBuffSystem() : BaseSystem(SystemType_AttributeRelated.BlessingBuffSystem);
