/// <summary>Provides the bonuses of aura and buff skills; there are none so far.</summary>
public sealed class SkillBuffSystem() : BaseSystem(SystemType_AttributeRelated.SkillBuffSystem);
