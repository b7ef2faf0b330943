/*
 * Saves the player's state in the monster stomp event, with nested records for the current game,
 * the pass, the offers, the roulette, the level progress and the shelter. MonsterStompEvent hands
 * it to the shared event code as its IPurchaseEventRecord.
 */
using Game.Events.PurchaseEvents;

namespace Game.Events.Stomp;

public sealed partial class RTSPurchaseEventMonsterStomp : ArchivesModelBase, IPurchaseEventRecord
{
    /// <summary>
    /// Starts at None rather than 0, as do Rank and PopUpPackageStamp.
    /// </summary>
    public partial int Id { get; set; } = PurchaseEvent.None;
    public partial RTSPurchaseEventMonsterStompGame CurrentGame { get; set; }
    public partial RTSMonsterStompPassData PassData { get; set; }
    public partial string GroupID { get; set; } = "";
    public partial int Rank { get; set; } = PurchaseEvent.None;
    public partial bool Received { get; set; }
    public partial RTSMonsterStompPackageData Package { get; set; }
    public partial RTSMonsterStompPayRewardData PayReward { get; set; }
    public partial RTSMonsterStompRouletteData RouletteData { get; set; }
    public partial RTSMonsterStompLevelProgressData LevelProgressData { get; set; }
    public partial long PopUpPackageStamp { get; set; } = PurchaseEvent.None;
    public partial RTSMonsterStompUpgradeData UpgradeData { get; set; }
}
