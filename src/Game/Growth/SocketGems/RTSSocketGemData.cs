namespace Game.Growth;

public sealed partial class RTSSocketGemData : ArchivesModelBase
{
    /// <summary>The gem in each socket that has one.</summary>
    public partial KwdDictionary<int, int> GemSlots { get; set; }
}
