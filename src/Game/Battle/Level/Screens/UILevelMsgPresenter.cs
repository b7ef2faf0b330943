/*
 * Turns a level and its area into the LevelStrip that UILevelMsgView lays out. Main and theme
 * streets are described here from the area's type, the mode and the pass count, while other types
 * go to the method marked for them with LevelStripAttribute, held in a table built once. The click
 * methods store what is needed and post messages for others to act on.
 */
using static Game.Config.GameConstants;
using BarKind = Game.Battle.LevelStrip.BarKind;
using ButtonKind = Game.Battle.LevelStrip.ButtonKind;

namespace Game.Battle;

/// <summary>Decides what the level strip says, and what its buttons do.</summary>
public static class UILevelMsgPresenter
{
    private static readonly Dictionary<int, Func<LevelTableData, LevelStrip>> OfModes =
        Handlers.Find<LevelStripAttribute, int, Func<LevelTableData, LevelStrip>>(mark => mark.LevelType);

    private static LevelHelper Helper => LevelHelper.GetInstance();

    /// <summary>A mode that does not describe its levels has no strip.</summary>
    public static LevelStrip Describe(LevelTableData level, Area area) =>
        level.levelType is LEVEL_TYPE_MAIN or LEVEL_TYPE_ACTIVITY_THEME ? DescribeStreet(level, area)
        : OfModes.TryGetValue(level.levelType, out var describe) ? describe(level)
        : new(null);

    /// <summary>The boxes to show; in a clash and at the union's boss the stage under way does not count yet.</summary>
    public static int ShownBoxes(int levelType, int awardBoxes) =>
        levelType is LEVEL_TYPE_BlocWar or LEVEL_TYPE_UnionBoss ? Math.Max(0, awardBoxes - 1) : awardBoxes;

    /// <summary>What a gold dungeon pays with that share of its boss's health left.</summary>
    public static OperationData GoldSoFar(OperationData baseReward, float healthLeft) =>
        baseReward * (OperationData)(1 - healthLeft) * LevelBonuses.Of(NON_COMBAT_ATTRIBUTE_GOLD_COIN_GAIN_ACTIVITY);

    public static void OnClickBossButton(int levelID)
    {
        BIEventHelper.SendClickStartChallengeButtonEvent(levelID);
        MSG_LEVEL_LAUNCH_CHALLENGE.Post();
    }

    public static void OnClickNextChapterButton(int levelID)
    {
        var land = LevelCatalogue.Lands.GetMainLandIDByLevelID(levelID);
        MSG_EPISODE_PAUSE.Post(true);
        // Stored before the message below goes out, so that its listeners can already read which
        // land is left and which comes next.
        AnnihilationCache.GetInstance().ChangeLandTaskData = new ChangeLandData(land, LevelCatalogue.Lands.GetNextMainLandID(land));
        MSG_LEVEL_GOTO_EPISODE_SINGLE.Post(LevelCatalogue.Lands.GetTransitions(land));
    }

    private static LevelStrip DescribeStreet(LevelTableData level, Area area)
    {
        var title = level.NumberedName;
        var isMain = level.levelType == LEVEL_TYPE_MAIN;
        // Tested before the mode, so a boss area has neither map nor call button, even on a street
        // that loops.
        if (area.type == AreaTypeEnum.Boss)
        {
            return new(title, area.isTimeLimit ? BarKind.Time : BarKind.None);
        }

        if (Helper.ModeOf(level.levelType) == LEVEL_MODEL_SEQUENCE)
        {
            return new(title, BarKind.Progress, HasMap: isMain);
        }

        var isPassed = Helper.LevelReminder.PassCount(level.levelID) > 0;
        // Only the passed last level of a main land gets here. A next land id above 0 brings the
        // button to it; otherwise the last-land texts show without one.
        if (isPassed && isMain && LevelCatalogue.Lands.IsMaxLevelID(level.levelID, out var land))
        {
            return LevelCatalogue.Lands.GetNextMainLandID(land) > 0
                ? new(Localization.Format("关卡大地图key01"), BarKind.Loop, Button: ButtonKind.NextLand, HasMap: true)
                : new(Localization.Format("level_last_land"), BarKind.Loop, HasMap: true, LoopKey: "level_last_land_pays");
        }

        // A main level that is not a land's end keeps the boss button after it was passed, while a
        // passed theme level loses it.
        return new(title, BarKind.Loop, Button: isPassed && !isMain ? ButtonKind.None : ButtonKind.Boss, HasMap: isMain);
    }
}
