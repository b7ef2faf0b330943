/// <summary>Provides the bonuses of finished research; there are none so far.</summary>
public sealed class ResearchSystem() : BaseSystem(SystemType_AttributeRelated.ResearchSystem);
