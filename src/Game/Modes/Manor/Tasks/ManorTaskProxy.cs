namespace Game.Modes.Manor;

public sealed class ManorTaskProxy : ArchiveStore<ManorTaskProxy, RTSManorTaskData>;
