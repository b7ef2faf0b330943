namespace Game.Events.PurchaseEvents;

/// <summary>The roulette of one run of either purchase event, with the two common items wished for.</summary>
public sealed partial class RTSMonsterStompRouletteData : ArchivesModelBase, IPityRouletteRecord
{
    public partial int TurnTimes { get; set; }
    public partial KwdDictionary<int, int> Id2NumOfDraws { get; set; }
    public partial KwdList<int> AlreadyCollectedProgressAwardIDs { get; set; }
    public partial int SpinGroupID { get; set; }
    public partial int ProgressAwardGroupID { get; set; }
    public partial KwdDictionary<int, RTSMonsterStompRouletteItemData> ItemDatas { get; set; }
    public partial int GodWeaponWishPoolID { get; set; }
    public partial int WingWishPoolID { get; set; }
}
