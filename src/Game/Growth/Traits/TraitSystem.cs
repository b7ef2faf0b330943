/// <summary>Provides the bonuses of traits; there are none so far.</summary>
public sealed class TraitSystem() : BaseSystem(SystemType_AttributeRelated.Trait);
