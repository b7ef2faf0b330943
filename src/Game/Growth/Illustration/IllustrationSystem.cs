/// <summary>Provides the bonuses of the illustration book; there are none so far.</summary>
public sealed class IllustrationSystem() : BaseSystem(SystemType_AttributeRelated.IllustrationSystem);
