namespace Game.Meta;

/// <summary>The record of the RiRe event's roulette; the class is named after its saved module.</summary>
public sealed partial class RTSGuGuActRoletteData : ArchivesModelBase, IPityRouletteRecord
{
    public partial int TurnTimes { get; set; }
    public partial KwdDictionary<int, int> Id2NumOfDraws { get; set; }
    public partial KwdList<int> AlreadyCollectedProgressAwardIDs { get; set; }
    public partial int SpinGroupID { get; set; }
    public partial int ProgressAwardGroupID { get; set; }
    public partial KwdDictionary<int, RTSMonsterStompRouletteItemData> ItemDatas { get; set; }
}
