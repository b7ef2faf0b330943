namespace Game.Events.PurchaseEvents;

/// <summary>The player's place on the level ladder of either purchase event.</summary>
public sealed partial class RTSMonsterStompLevelProgressData : ArchivesModelBase
{
    public partial int CurrentLevelID { get; set; } = 1;
    public partial KwdList<int> AlreadyCollectedAwardLevelIDs { get; set; }
    public partial KwdList<int> CompletedLevelIDs { get; set; }
}
