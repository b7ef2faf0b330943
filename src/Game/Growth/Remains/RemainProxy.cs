public sealed class RemainProxy : ArchiveStore<RemainProxy, RTSRemain>;
