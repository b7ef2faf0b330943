namespace Game.Growth;

public sealed partial class RTSCollection : ArchivesModelBase
{
    public partial KwdDictionary<int, int> LightDic { get; set; }

    /// <summary>By role and promotion level: 1 for a lit star.</summary>
    public partial KwdDictionary<int, KwdDictionary<int, int>> NewLightDic { get; set; }
}
