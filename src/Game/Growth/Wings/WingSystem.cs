/// <summary>Provides the bonuses of wings; there are none so far.</summary>
public sealed class WingSystem() : BaseSystem(SystemType_AttributeRelated.WingSystem);
