/*
 * Gives the journal's saved place on the ladder one shared store.
 */
namespace Game.Meta;

public sealed class GrowthJournalProxy : ArchiveStore<GrowthJournalProxy, RTSGrowthJournalData>;
