public sealed class ProficiencyProxy : ArchiveStore<ProficiencyProxy, RTSProficiency>;
