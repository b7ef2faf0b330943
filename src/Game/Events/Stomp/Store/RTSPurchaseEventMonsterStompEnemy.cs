namespace Game.Events.Stomp;

/// <summary>A raider of a saved game; a negative id marks a free place.</summary>
public sealed partial class RTSPurchaseEventMonsterStompEnemy : ArchivesModelBase
{
    public partial int ID { get; set; }
    public partial int LostLife { get; set; }
    public partial float PositionX { get; set; }
    public partial float PositionY { get; set; }
}
