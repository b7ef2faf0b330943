/*
 * Binds the archive store to the VIP model without adding members.
 */
namespace Game.Growth;

public sealed class PrivilegeProxy : ArchiveStore<PrivilegeProxy, RTSPrivilegeData>;
