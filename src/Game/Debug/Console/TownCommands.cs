/*
 * Resets, unlocks or completes town chapters, and moves the manor along. Manor commands work on
 * ManorProxy.CurrentStorageHelper or post to the manor's main view.
 */
using Game.Modes.Manor;
using Game.Modes.Urban;
using static Game.Debug.CommandType;

namespace Game.Debug;

// The town chapters and the manor.
internal static class TownCommands
{
    [Runs(清除都市大作战存档)]
    private static void ClearTowns(CommandRun run)
    {
        UrbanActivatingChapterProxy.GetInstance().Initialized();
        UrbanChapterListProxy.GetInstance().Initialized();
    }

    /// <summary>
    /// Sets a static switch and completes no chapter itself.
    /// </summary>
    [Runs(都市大作战解锁全章节)]
    private static void UnlockTowns(CommandRun run) => GameConstants.DEBUG_GM_URBAN_UNLOCK_ALL_CHAPTERS = true;

    [Runs(都市大作战完成全部章节)]
    private static void CompleteAllCityWarChapter(CommandRun run)
    {
        foreach (var row in TableDatas.GetRows("war_level"))
        {
            UrbanChapterListProxy.GetInstance().CompleteChapter(row.IntID);
        }
    }

    [Runs(庄园清除存档)]
    private static void ClearManor(CommandRun run)
    {
        // The storage is initialized first, so OnFinished runs on the fresh state.
        ManorProxy.GetInstance().Initialized();
        ManorProxy.GetInstance().OnFinished();
    }

    [Runs(庄园Roll骰子)]
    private static void RollDice(CommandRun run)
    {
        // Without a readable number nothing is posted; the points go out without a range check.
        if (run.TryInt(0) is { } points)
        {
            MSG_MANOR_MAINVIEW_ROLL_DICE_RESULT.Post(points);
        }
    }

    [Runs(庄园增加主角位置建筑等级)]
    private static void ManorBuildingLevelUp(CommandRun run)
    {
        var period = ManorProxy.CurrentStorageHelper;
        // An empty cell, or an item that is no building, ends the command without a word.
        if (period.ItemAt(period.GetRolePos()) is not { } building || building.Kind() != ManorItemLogicType.Building)
        {
            return;
        }

        // A missing number makes the comparison with null false, so nothing is upgraded. The
        // maximum is checked before each step: a typed 5 on a building two levels short of it
        // upgrades twice.
        for (var i = 0; i < run.TryInt(0) && !ManorHelper.IsBuildingMaxLevel(building); i++)
        {
            ManorHelper.Upgrade(building);
        }
    }

    [Runs(庄园增加挑战等级)]
    private static void ManorAddChallenged(CommandRun run) => ManorProxy.CurrentStorageHelper.AddChallengedLevel(run.TryInt(0) ?? 0);
}
