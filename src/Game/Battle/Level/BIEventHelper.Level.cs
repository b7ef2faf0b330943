/*
 * Reports level milestones to analytics: the methods here name their arguments as event parameters
 * and pass them to SendEvent. Passing one of a fixed set of levels also sends a second event to
 * the attribution service.
 */
namespace Game.Core;

public static partial class BIEventHelper
{
    private static readonly int[] EarlyLevels = [10103, 10105, 10109, 10115];

    public static void SendLevelGold(int level, OperationData gold) =>
        SendEvent("LevelGold", ("levelgold_level", level), ("levelgold_gold", gold.Log));

    public static void SendLevelPassTime(int levelId, int area, AreaTypeEnum areaType, long passTime) => SendEvent(
        "PassLevelTime",
        ("passleveltime_id", levelId),
        ("passleveltime_area", area),
        ("passleveltime_type", (int)areaType),
        ("passleveltime_time", passTime));

    public static void SendPassLevelEvent(int levelId, int ownedCount, int selectedCount, int deadCount)
    {
        // The levelType parameter goes in only when the catalogue knows the level; otherwise the
        // event is sent without it.
        SendEvent(
            "PassLevel",
            [
                ("levelId", levelId),
                .. LevelCatalogue.Find(levelId) is { } level ? [("levelType", level.levelType)] : NoParameters,
                ("have_lead_sum", ownedCount),
                ("equip_lead_sum", selectedCount),
                ("dead_lead_sum", deadCount),
            ]);
        // Passing level 10103, for example, sends af_pass_level_10103; a level outside EarlyLevels
        // sends nothing here.
        if (EarlyLevels.Contains(levelId))
        {
            OutsideServices.Instance.Attribution.SendEvent($"af_pass_level_{levelId}", new Dictionary<string, string>());
        }
    }

    public static void SendClickStartChallengeButtonEvent(int levelID) => SendEvent("Challenge", ("challenge_levelid", levelID));
}
