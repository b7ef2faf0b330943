namespace Game.Meta;

/// <summary>The main season pass.</summary>
public sealed partial class RTSLatestPassData : ArchivesModelBase
{
    /// <summary>The midnight before the pass unlocked; 0 until then.</summary>
    public partial long SystemTimestamp { get; set; }

    public partial KwdDictionary<int, PassData> PassDatas { get; set; }
}
