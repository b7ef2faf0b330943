/*
 * Saves the shelter's level, which PurchaseEventMonsterStompProxy clamps to the table when
 * reading.
 */
namespace Game.Events.Stomp;

public sealed partial class RTSMonsterStompUpgradeData : ArchivesModelBase
{
    public partial int ID { get; set; }
    public partial int ShelterLevel { get; set; }
}
