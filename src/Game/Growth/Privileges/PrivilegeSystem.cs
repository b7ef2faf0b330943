/// <summary>Provides the bonuses of VIP privileges; there are none so far.</summary>
public sealed class PrivilegeSystem() : BaseSystem(SystemType_AttributeRelated.PrivilegeSystem);
