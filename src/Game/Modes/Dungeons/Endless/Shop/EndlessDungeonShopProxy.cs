namespace Game.Modes.Dungeons;

public sealed class EndlessDungeonShopProxy : ArchiveStore<EndlessDungeonShopProxy, RTSEndlessDungeonShopData>;
