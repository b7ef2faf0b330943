/// <summary>Provides the bonuses of the holy realm; there are none so far.</summary>
public sealed class HolySystem() : BaseSystem(SystemType_AttributeRelated.HolySystem);
