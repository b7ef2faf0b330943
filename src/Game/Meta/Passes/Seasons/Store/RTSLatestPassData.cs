/*
 * Saves the main pass's count origin and its three-track records by season id.
 */
namespace Game.Meta;

/// <summary>The main season pass.</summary>
public sealed partial class RTSLatestPassData : ArchivesModelBase, ISeasonArchive<LatestPassData>
{
    public partial long SystemTimestamp { get; set; }

    public partial KwdDictionary<string, LatestPassData> PassDatas { get; set; }
}
