/// <summary>Provides the bonuses of the proficiency pages (index 0) or their breakthroughs (index 1); there are none so far.</summary>
public sealed class ProficiencySystem(int configIndex) : BaseSystem(SystemType_AttributeRelated.ProficiencySystem + configIndex);
