/*
 * Keeps the pass's saved flags in three dictionaries, which the shared pass code reaches through
 * IMilestoneData.
 */
namespace Game.Modes.Dungeons;

/// <summary>The endless dungeon's pass.</summary>
public sealed partial class RTSEndlessPassData : ArchivesModelBase, IMilestoneData
{
    public partial KwdDictionary<int, bool> Vips { get; set; }

    public partial KwdDictionary<int, bool> FreeRewards { get; set; }

    public partial KwdDictionary<int, bool> VipRewards { get; set; }
}
