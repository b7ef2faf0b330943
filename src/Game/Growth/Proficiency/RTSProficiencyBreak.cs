namespace Game.Growth;

public sealed partial class RTSProficiencyBreak : ArchivesModelBase
{
    /// <summary>The level of each item that has been raised.</summary>
    public partial KwdDictionary<int, int> Data { get; set; }
}
