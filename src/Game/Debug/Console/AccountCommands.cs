/*
 * Handles console commands by reading their arguments by position from the CommandRun and passing
 * them to the system concerned. The Runs attribute ties each private handler to a CommandType
 * member, and nothing in this class calls the handlers directly. The class keeps no state, so
 * whatever a command changes lives in the systems, settings or preferences it writes to.
 */
using Native = ZubrTool.GameUtils;
using static Game.Debug.CommandType;

namespace Game.Debug;

// Accounts, servers, the save and the switches of a build.
internal static class AccountCommands
{
    [Runs(登录指定USERID)]
    private static void LogInAs(CommandRun run) => AccountSDKProxy.GetInstance().gm_userid = run.Text(0);

    [Runs(用户账号)]
    private static void RestartApp(CommandRun run) => Native.Restart();

    [Runs(修改IOS游客账号)]
    private static void SetGuest(CommandRun run) => Native.SetIosKeyChainGuestID(run.Text(0));

    [Runs(读取BIGuestUserID)]
    private static void LogGuestId(CommandRun run) => Log.Error(Native.GetBiGuestUserID() ?? "");

    [Runs(当前游戏状态)]
    private static void LogGameState(CommandRun run) => Log.Error($"{GameControl.GetCurrentStateId()}");

    [Runs(登出)]
    private static void LogOut(CommandRun run) => MSG_UI_DISPLAY_LOGOUT_VIEW.Post();

    [Runs(发送通知)]
    private static void PostMessage(CommandRun run)
    {
        // Only a message without arguments can be posted by its number.
        new Message(run.Int(0)).Post();
    }

    [Runs(游戏服务器)]
    private static void SelectServers(CommandRun run) => NetWorkHelper.SetServerStatus(run.Int(0));

    /// <summary>
    /// Both arguments are read before either setting is written. Any second number other than 0
    /// turns OpenUpgrade on.
    /// </summary>
    [Runs(版本服务器设置)]
    private static void SetUpgradeServer(CommandRun run) =>
        (Upgrade.GMSupplEnv, GameConstants.OpenUpgrade) = (run.Text(0), run.Int(1) != 0);

    [Runs(设置media_source)]
    private static void SetMediaSource(CommandRun run) => SetConversionData("media_source", run.Text(0));

    [Runs(设置campaign)]
    private static void SetCampaign(CommandRun run) => SetConversionData("campaign", run.Text(0));

    /// <summary>
    /// Only 1 switches the status on; any other number switches it off. The second argument is
    /// optional and is passed as -1 when left out.
    /// </summary>
    [Runs(开通免广告特权)]
    private static void ActivateADVip(CommandRun run) => AdProxy.GetInstance().SetAdVipStatus(run.Int(0) == 1, run.IntOr(1, -1));

    [Runs(恢复购买测试)]
    private static void RestorePurchase(CommandRun run)
    {
        // Without a login the command ends silently and no message is posted.
        if (AccountSDKProxy.GetInstance().IsLogin())
        {
            MSG_PAY_DISTRIBUTE_PRODUCTS.Post(run.Text(0));
        }
    }

    [Runs(存档到服务器)]
    private static void SaveToServer(CommandRun run) => RTSManager.GetInstance().SaveToServer();

    /// <summary>
    /// Writes 0, which is also what an absent key reads as, so the stored completion mark is gone.
    /// </summary>
    [Runs(资源更新检测)]
    private static void CheckDownloadsAgain(CommandRun run) => Preferences.SetInt(HotfixProcessTask.CompletionKey, 0);

    /// <summary>
    /// The argument says whether the tutorial is on, while SkipTutorial takes the opposite: 0
    /// passes true and 1 passes false.
    /// </summary>
    [Runs(新手引导开关)]
    private static void OperationTutorial(CommandRun run) => Tutorial.GetInstance().SkipTutorial(run.Int(0) == 0);

    [Runs(开启系统)]
    private static void OpenSystem(CommandRun run) => SystemManagement.GetInstance().OpenSystemByGM(run.TextOr(0, ""));

    private static void SetConversionData(string key, string value) =>
        BISystem.GetInstance().SetConversionData(new Dictionary<string, object?> { [key] = value });
}
