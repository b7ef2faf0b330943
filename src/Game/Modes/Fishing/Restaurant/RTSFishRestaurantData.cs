namespace Game.Modes.Fishing;

public sealed partial class RTSFishRestaurantData : ArchivesModelBase
{
    /// <summary>For each kind of fish, how many plates in a row have not asked for it.</summary>
    public partial KwdDictionary<int, int> NumOfNonTriggeredDic { get; set; }
    public partial KwdList<int> OrderFishTypeList { get; set; }
    public partial KwdDictionary<int, RTSFishData> FishStore { get; set; }
}
