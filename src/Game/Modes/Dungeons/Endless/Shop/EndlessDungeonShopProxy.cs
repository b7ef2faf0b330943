public sealed class EndlessDungeonShopProxy : ArchiveStore<EndlessDungeonShopProxy, RTSEndlessDungeonShopData>;
