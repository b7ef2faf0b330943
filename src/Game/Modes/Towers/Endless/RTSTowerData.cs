/*
 * Saves the endless tower's climb, team, weak spots and ranks, mostly reached through TowerProxy.
 */
namespace Game.Modes.Towers;

public sealed partial class RTSTowerData : ArchivesModelBase, IRankHistory
{
    public partial KwdList<int> DefaultRoles { get; set; }
    /// <summary>
    /// Zero in a new save, until TowerProxy's getter clamps it and writes it back.
    /// </summary>
    public partial int CurrentLayerID { get; set; }
    public partial KwdList<int> CompletedLayerDs { get; set; }
    public partial bool IsFirstEntry { get; set; } = true;
    public partial int DaysOfDailyBox { get; set; } = -1;

    /// <summary>By slot, for the current layer only.</summary>
    public partial KwdDictionary<int, int> Buffs { get; set; }

    /// <summary>
    /// By slot, like Buffs.
    /// </summary>
    public partial KwdDictionary<int, string> Constellations { get; set; }
    public partial int CurrentRank { get; set; } = -1;
    public partial int LastRank { get; set; } = -1;
}
