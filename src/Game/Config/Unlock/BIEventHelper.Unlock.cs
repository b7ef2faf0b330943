/*
 * Turns level and system ids into analytics events. Every judged level sends its full id, and a
 * few levels send a further event before it; of the systems, only two send anything.
 */
namespace Game.Core;

// The events that mark a player's way through the levels and unlocks.
public static partial class BIEventHelper
{
    private const int FirstLevelBase = 10100;
    private const int AchievementLevel = 10281;

    private static readonly int[] MilestoneLevels = [10200, 10330, 10430, 10500, 10550];

    public static void AF_LEVEL(int level) => AF_SendEventOnce($"af_level_{level}");

    public static void AF_System_Onlock_Role() => SendEvent("af_system_unlock_role");

    public static void AF_System_Onlock_Ring() => SendEvent("af_system_unlock_ring");

    public static void SendLevelJudged(int levelId)
    {
        // Milestones are reported by their distance from the base: 10200 sends af_level_100, then
        // detailed_level with 10200 below.
        if (MilestoneLevels.Contains(levelId))
        {
            AF_LEVEL(levelId - FirstLevelBase);
        }

        if (levelId == AchievementLevel)
        {
            SendEvent("AchieveLevel");
        }

        SendEvent("detailed_level", ("value", levelId));
    }

    /// <summary>
    /// Ids other than these two are ignored without an event.
    /// </summary>
    public static void SendSystemOpened(string systemId)
    {
        if (systemId == SystemIds.RoleSwitch)
        {
            AF_System_Onlock_Role();
        }
        else if (systemId == SystemIds.RingDungeon)
        {
            AF_System_Onlock_Ring();
        }
    }
}
