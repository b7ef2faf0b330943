public sealed class PrivilegeProxy : ArchiveStore<PrivilegeProxy, RTSPrivilegeData>;
