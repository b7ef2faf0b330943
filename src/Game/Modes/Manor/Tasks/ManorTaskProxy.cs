public sealed class ManorTaskProxy : ArchiveStore<ManorTaskProxy, RTSManorTaskData>;
