namespace Game.Config;

public sealed partial class RTSSystemData : ArchivesModelBase
{
    /// <summary>By system id: 0 locked, 1 open.</summary>
    public partial KwdDictionary<string, int> SystemDatas { get; set; }

    /// <summary>By system id: above 0 once its unlock reward was taken.</summary>
    public partial KwdDictionary<string, int> SystemReward { get; set; }
}
