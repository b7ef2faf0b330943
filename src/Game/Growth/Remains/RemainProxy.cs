/*
 * Gives access to the saved RTSRemain, wholly through its base ArchiveStore.
 */
namespace Game.Growth;

public sealed class RemainProxy : ArchiveStore<RemainProxy, RTSRemain>;
