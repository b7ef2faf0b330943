/*
 * Drives streets, dungeons, towers and the fair from typed numbers. Some commands call a proxy
 * directly, while others post a message and leave the work to its listeners. Parameters are parsed
 * before anything is changed or posted, so a bad word leaves the game as it was.
 */
using Game.Events.Fair;
using Game.Modes.Dungeons;
using Game.Modes.Towers;
using static Game.Debug.CommandType;

namespace Game.Debug;

// Streets, dungeons, towers and the fair.
internal static class LevelCommands
{
    /// <summary>
    /// The first two words must be there; a missing third is posted as an empty text.
    /// </summary>
    [Runs(关卡操作)]
    private static void OperateLevel(CommandRun run) => MSG_LEVEL_DEBUG.Post(run.Text(0), run.Text(1), run.TextOr(2, ""));

    [Runs(开启副本难度)]
    private static void OpenDungeonLevelNumber(CommandRun run) => DungeonProxy.GetInstance().Completed(run.Int(0), run.Int(1));

    [Runs(地牢直接通关)]
    private static void ClearEndlessLayer(CommandRun run) => EndlessDungeonProxy.GetInstance().GMUpdateCompleted(run.Int(0));

    [Runs(星座爬塔_增加挑战币)]
    private static void FillConstellationCoins(CommandRun run) =>
        ConstellationTowerProxy.GetInstance().ChangeCoinNumber(ConstellationTowerProxy.MaxCoinNumber);

    [Runs(副本掉落测试)]
    private static void ShowDungeonReward(CommandRun run)
    {
        // TryInt gives null for a missing or unreadable word, which matches no case, so the
        // command then does nothing. 3, for example, falls into the range and is handed on as the
        // level type.
        switch (run.TryInt(0))
        {
            case >= 2 and <= 4 and var levelType:
                DungeonSettlementHelper.GM_Test(levelType);
                break;
            case GameConstants.LEVEL_TYPE_ROKECT:
                DungeonSettlementHelper.GM_TestRock(LevelTableDataCenter.GetInstance().GetFirstLevelWithLevelType(GameConstants.LEVEL_TYPE_ROKECT)!);
                break;
            case GameConstants.LEVEL_TYPE_ASSAULTSLIME:
                UIAssaultDungeonHelper.FinalSettlement(DungeonSettlementResult.Successed);
                break;
        }
    }

    // It never did more than take its word.
    [Runs(修改七日任务进度)]
    private static void AcceptProgress(CommandRun run) => run.Text(0);

    [Runs(跳关_周期主题活动)]
    private static void GoToFairLevel(CommandRun run) => MSG_LEVEL_ACTIVITY_THEME_GOTO_EPISODE.Post(run.Int(0));

    [Runs(周期主题_进入指定主题)]
    private static void EnterTheme(CommandRun run)
    {
        // An ID without a row in the open themes is ignored.
        if (Rows<ActivityThemeTableData_Open>.Find(run.Int(0)) is not null)
        {
            // The storage is checked for this theme before the message that switches the game
            // state goes out, so the theme is not entered ahead of that check.
            ActivityThemeSystem.CheckStorage(new ScheduledTheme(run.Int(0)));
            MSG_GAMESTATE_TRANS_2_ACTIVITY_THEME.Post(run.Int(0));
        }
    }
}
