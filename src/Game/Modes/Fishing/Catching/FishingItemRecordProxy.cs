/*
 * Keeps one record per item for the whole game, beside the pond's own.
 */
namespace Game.Modes.Fishing;

public sealed class FishingItemRecordProxy : ArchiveStore<FishingItemRecordProxy, RTSFishingItemRecord>;
