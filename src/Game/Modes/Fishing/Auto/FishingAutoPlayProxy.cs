public sealed class FishingAutoPlayProxy : ArchiveStore<FishingAutoPlayProxy, RTSFishingAutoPlay>;
