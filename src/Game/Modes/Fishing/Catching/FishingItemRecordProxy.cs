public sealed class FishingItemRecordProxy : ArchiveStore<FishingItemRecordProxy, RTSFishingItemRecord>;
