public sealed class ProficiencyBreakProxy : ArchiveStore<ProficiencyBreakProxy, RTSProficiencyBreak>;
