namespace Game.Growth;

public sealed class ProficiencyBreakProxy : ArchiveStore<ProficiencyBreakProxy, RTSProficiencyBreak>;
