namespace Game.Battle;

/// <summary>The store of the main game's skill slots and granted skills.</summary>
public sealed class SkillmentProxy : ArchiveStore<SkillmentProxy, RTSSkillSlotData>;
