/// <summary>Provides the bonuses of timed buffs from drops; there are none so far.</summary>
public sealed class BuffSystem() : BaseSystem(SystemType_AttributeRelated.BuffSystem);
