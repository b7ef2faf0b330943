/// <summary>The analytics events that mark a player's way through the levels and unlocks.</summary>
internal static class UnlockAnalytics
{
    /// <summary>
    /// Subtracted to form the event name: level 10200 gives af_level_100 and 10550 gives
    /// af_level_450.
    /// </summary>
    private const int FirstLevelBase = 10100;
    private const int AchievementLevel = 10281;

    private static readonly int[] MilestoneLevels = [10200, 10330, 10430, 10500, 10550];

    public static void OnLevelJudged(int levelId)
    {
        if (MilestoneLevels.Contains(levelId))
        {
            SendAttribution($"af_level_{levelId - FirstLevelBase}");
        }

        if (levelId == AchievementLevel)
        {
            BIEventHelper.SendEvent("AchieveLevel");
        }

        // Goes out for every level id passed in, after any milestone or achievement event for the
        // same level.
        BIEventHelper.SendEvent("detailed_level", ("value", levelId));
    }

    public static void OnOpened(string systemId)
    {
        if (systemId is SystemIds.RoleSwitch or SystemIds.RingDungeon)
        {
            SendAttribution(systemId == SystemIds.RoleSwitch ? "af_system_unlock_role" : "af_system_unlock_ring");
        }
    }

    /// <summary>
    /// With onlyAf set, BISdkProxy skips the product analytics but still hands the event to the
    /// other two services.
    /// </summary>
    private static void SendAttribution(string name) => BISystem.GetInstance().SendBIEvent(name, onlyAf: true);
}
