namespace Game.Core;

public static partial class BIEventHelper
{
    public static void SendLevelGold(int level, OperationData gold) =>
        SendEvent("LevelGold", ("levelgold_level", level), ("levelgold_gold", gold.Log));

    public static void SendLevelPassTime(int levelId, int area, AreaTypeEnum areaType, long passTime) => SendEvent(
        "PassLevelTime",
        ("passleveltime_id", levelId),
        ("passleveltime_area", area),
        ("passleveltime_type", (int)areaType),
        ("passleveltime_time", passTime));

    public static void SendPassLevelEvent(int levelId, int ownedCount, int selectedCount, int deadCount) => SendEvent(
        "PassLevel",
        ("levelId", levelId),
        ("levelType", LevelCatalogue.TypeOf(levelId)),
        ("have_lead_sum", ownedCount),
        ("equip_lead_sum", selectedCount),
        ("dead_lead_sum", deadCount));

    public static void SendClickStartChallengeButtonEvent(int levelID) => SendEvent("Challenge", ("challenge_levelid", levelID));
}
