namespace Game.Growth;

public sealed partial class RTSRingData : ArchivesModelBase
{
    public partial KwdDictionary<int, RTSRingItemData> DataDic { get; set; }

    /// <summary>The last instance id issued; none is issued twice.</summary>
    public partial int RingInstanceIDBasicNum { get; set; }

    public partial int CurrentRingInstanceID { get; set; } = -1;
    public partial int TotalIntensifyTimes { get; set; }
    public partial int TotalDecomposeTimes { get; set; }
}
