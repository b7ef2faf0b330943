namespace Game.Meta;

public sealed partial class RTSGrowthJournalData : ArchivesModelBase
{
    /// <summary>The task whose turn it is; one past the last once the journal is full.</summary>
    public partial int ActiveTaskID { get; set; } = 1;
}
