/*
 * Saves the milestone pass's state as three maps of flags, with free and VIP rewards kept apart.
 */
namespace Game.Modes.Towers;

/// <summary>The tower's pass.</summary>
public sealed partial class RTSPataPassData : ArchivesModelBase, IMilestoneData
{
    public partial KwdDictionary<int, bool> Vips { get; set; }

    public partial KwdDictionary<int, bool> FreeRewards { get; set; }

    public partial KwdDictionary<int, bool> VipRewards { get; set; }
}
