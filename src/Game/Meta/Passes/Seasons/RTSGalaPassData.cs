/*
 * Holds the gala pass's saved PassData records, keyed by an integer.
 */
namespace Game.Meta;

/// <summary>The gala pass.</summary>
public sealed partial class RTSGalaPassData : ArchivesModelBase
{
    public partial KwdDictionary<int, PassData> PassDatas { get; set; }
}
