namespace Game.Modes.Fishing;

public sealed partial class RTSFishBaitData : ArchivesModelBase
{
    public partial int CurrentFishBaitID { get; set; } = -1;
    public partial KwdDictionary<int, long> FishBaitCountDic { get; set; }

    /// <summary>False from the arrival of a new kind of bait until the bait screen is opened.</summary>
    public partial bool OpenFishBaitView { get; set; } = true;
}
