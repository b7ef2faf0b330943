/// <summary>Provides the bonuses of the assault dungeon's tags; there are none so far.</summary>
public sealed class AssaultDungeonSystem() : BaseSystem(SystemType_AttributeRelated.BuffInAssaultDungeonSystem);
