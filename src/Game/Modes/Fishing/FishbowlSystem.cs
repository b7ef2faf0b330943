/// <summary>Provides the bonuses of the fish in the aquarium; there are none so far.</summary>
public sealed class FishbowlSystem() : BaseSystem(SystemType_AttributeRelated.FishbowlSystem);
