namespace Game.Growth;

public sealed class ProficiencyProxy : ArchiveStore<ProficiencyProxy, RTSProficiency>;
