/*
 * Saves the current draw with its news flags and hook state.
 */
namespace Game.Modes.Fishing;

public sealed partial class RTSFishingResult : ArchivesModelBase
{
    public partial bool IsItemOnHook { get; set; }
    /// <summary>
    /// -1 means no draw.
    /// </summary>
    public partial int ItemID { get; set; } = -1;
    /// <summary>
    /// In units of 1 / UnitsPerCentimetre.
    /// </summary>
    public partial int Length { get; set; }
    public partial bool IsNewRecord { get; set; }
    public partial bool IsNewIllustration { get; set; }
    public partial int FishTag { get; set; }
}
