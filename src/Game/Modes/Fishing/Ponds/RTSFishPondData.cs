/*
 * Keeps the player's pond progress, listed or keyed by pond ID.
 */
namespace Game.Modes.Fishing;

public sealed partial class RTSFishPondData : ArchivesModelBase
{
    public partial KwdList<int> UnlockedFishPondIDs { get; set; }
    /// <summary>
    /// -1 until FishPondSystem.Init sets it.
    /// </summary>
    public partial int FishPondIDAtLastExit { get; set; } = -1;
    public partial KwdDictionary<int, int> FishPondFishingTimes { get; set; }
    public partial KwdDictionary<int, RTSFishingItemRecord> ItemsRecord { get; set; }
    public partial KwdList<int> UnlockedVipFishPondIDs { get; set; }
    /// <summary>
    /// Set once the offer was shown, not when a permit is bought.
    /// </summary>
    public partial bool IsFishPondVipUnlocked { get; set; }
}
