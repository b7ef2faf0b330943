public sealed class GrowthJournalProxy : ArchiveStore<GrowthJournalProxy, RTSGrowthJournalData>;
