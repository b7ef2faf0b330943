namespace Game.Modes.Fishing;

public sealed class FishingAutoPlayProxy : ArchiveStore<FishingAutoPlayProxy, RTSFishingAutoPlay>;
