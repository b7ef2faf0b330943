/// <summary>Provides the bonuses of god weapons; there are none so far.</summary>
public sealed class GodWeaponSystem() : BaseSystem(SystemType_AttributeRelated.GodWeaponSystem);
