/// <summary>Provides the bonuses of rings; there are none so far.</summary>
public sealed class RingSystem() : BaseSystem(SystemType_AttributeRelated.RingSystem);
