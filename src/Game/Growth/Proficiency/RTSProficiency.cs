namespace Game.Growth;

public sealed partial class RTSProficiency : ArchivesModelBase
{
    /// <summary>The level of each item that has been raised.</summary>
    public partial KwdDictionary<int, int> Data { get; set; }
}
