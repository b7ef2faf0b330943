/*
 * Opens screens for testers through the UI manager, closing or checking other views first where
 * that matters.
 */
using Game.Modes.Arena;
using static Game.Debug.CommandType;

namespace Game.Debug;

// Screens that the console opens.
internal static class ScreenCommands
{
    private static UIManager Views => UIManager.GetInstance();

    [Runs(技能调试)]
    private static void OpenSkillTest(CommandRun run)
    {
        Views.Open<UIGMSkillView>();
        // The console would otherwise stay open beside the new view; View is null when the command
        // was not typed.
        run.View?.OnClickClose();
    }

    [Runs(打开竞技场)]
    private static void OpenArena(CommandRun run)
    {
        // Must come before the arena opens, or the arena view could be closed along with the rest.
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        Views.Open<UIArenaRankView>();
    }

    [Runs(打开广告测试界面)]
    private static void OpenAdTest(CommandRun run) => AdSystem.GetInstance().OpenAdTest();

    [Runs(打开多语言测试界面)]
    private static void OpenTexts(CommandRun run)
    {
        // Keeps a repeated command from opening the panel a second time.
        if (!Views.PanelIsOpen<UITestLocalizationTextView>())
        {
            Views.Open<UITestLocalizationTextView>();
        }
    }

    [Runs(打开主角抽卡)]
    private static void OpenRoleSummon(CommandRun run) => Views.Open<UIRolePieceLotteryView>();
}
