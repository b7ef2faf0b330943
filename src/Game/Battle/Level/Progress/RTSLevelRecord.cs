namespace Game.Battle;

/// <summary>The stored run of each level that is scored by a number.</summary>
public sealed partial class RTSLevelRecord : ArchivesModelBase
{
    public partial KwdDictionary<int, RTSLevelRecordItem> Data { get; set; }
}
