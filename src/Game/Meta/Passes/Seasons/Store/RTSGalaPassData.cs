/*
 * Saves the gala pass's count origin and its two-track records by season id.
 */
namespace Game.Meta;

/// <summary>The gala pass.</summary>
public sealed partial class RTSGalaPassData : ArchivesModelBase, ISeasonArchive<PassData>
{
    public partial long SystemTimestamp { get; set; }

    public partial KwdDictionary<string, PassData> PassDatas { get; set; }
}
