/*
 * Holds the pass records under string keys, beside the timestamp saved with them.
 */
namespace Game.Meta;

/// <summary>The first season pass.</summary>
public sealed partial class RTSPassData : ArchivesModelBase, ISeasonArchive<PassData>
{
    public partial long SystemTimestamp { get; set; }

    public partial KwdDictionary<string, PassData> PassDatas { get; set; }
}
