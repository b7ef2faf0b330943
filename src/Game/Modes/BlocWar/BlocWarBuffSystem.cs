/// <summary>Provides the bonuses of the bloc war; there are none so far.</summary>
public sealed class BlocWarBuffSystem() : BaseSystem(SystemType_AttributeRelated.BlocWarSystem);
