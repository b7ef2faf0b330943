/*
 * Holds the saved state of the sheep event in the shape that the shared event code reads through
 * IPurchaseEventRecord.
 */
using Game.Events.PurchaseEvents;

namespace Game.Events.Sheep;

public sealed partial class RTSPurchaseEventSheep : ArchivesModelBase, IPurchaseEventRecord
{
    /// <summary>
    /// While this is None, the store's tester shortcut leaves the level alone.
    /// </summary>
    public partial int Id { get; set; } = PurchaseEvent.None;
    public partial string GroupID { get; set; } = "";
    public partial RTSMonsterStompLevelProgressData LevelProgressData { get; set; }
    public partial RTSMonsterStompPackageData PackageData { get; set; }
    public partial RTSMonsterStompPassData PassData { get; set; }
    public partial RTSMonsterStompPayRewardData PayRewardData { get; set; }
    public partial RTSMonsterStompRouletteData RouletteData { get; set; }
    public partial int Rank { get; set; } = PurchaseEvent.None;
    public partial bool Received { get; set; }
    public partial long PopUpPackageStamp { get; set; } = PurchaseEvent.None;

    /// <summary>
    /// The interface uses shorter names than the saved fields, so this and the next member pass the
    /// same objects on.
    /// </summary>
    RTSMonsterStompPackageData IPurchaseEventRecord.Package => PackageData;

    RTSMonsterStompPayRewardData IPurchaseEventRecord.PayReward => PayRewardData;
}
