/*
 * Gathers the player's account, strength, wealth, progress and calendar values and hands each to
 * Report under a fixed key. The four steps do not call one another and keep no state; each reads
 * current values from the proxies and systems when it runs. GameStep places them in the
 * PlayerReport phase under the numbers 1, 2, 6 and 8.
 */
using static Game.Config.GameConstants;
using static Game.Core.BISystem;

namespace Game.Players;

/// <summary>What every analytics event says about the player. The modes add their own parameters in between.</summary>
public static class PlayerReport
{
    /// <summary>
    /// Pairs an event key with the item whose growth level it carries: ("atk_lv", 101) makes
    /// ReportProgress send GetLevel(101) as atk_lv. A row added here is reported without further
    /// code.
    /// </summary>
    private static readonly (string Key, int Item)[] GrowthItems =
    [
        ("atk_lv", 101), ("hp_lv", 102), ("hprecovery_lv", 103), ("crt_lv", 104), ("crtdamage_lv", 105), ("aspd_lv", 106),
        ("combo_two", 110), ("combo_three", 111), ("atk_ad_lv", 119), ("normalenemydamage_lv", 120),
    ];

    [GameStep(GamePhase.PlayerReport, 1)]
    private static void ReportAccount()
    {
        var (account, archive) = (AccountSDKProxy.GetInstance(), RTSManager.GetInstance());
        Report("playerid", account.GetUserID());
        Report("user_config", account.Config);
        Report("user_server", account.ServerID);
        Report("mongo_server", archive.ServerId);
        Report("cross_server_list", archive.Cross);
    }

    [GameStep(GamePhase.PlayerReport, 2)]
    private static void ReportStrengthAndWealth()
    {
        var (player, wallet) = (Player.GetInstance(), CoinProxy.GetInstance());
        // Taken once, so that total_power and total_power_log describe the same result.
        var power = player.FightingCapacity.GetFCV();
        Report("equip_lead_id", player.CurrentRoleID);
        Report("total_power", power.ToJson());
        Report("total_power_log", power.Log);
        Report("diamond", wallet.GetNumber(CURRENCY_TYPE_DIAMOND));
        // Gold goes out as text, and isForUI: false asks for the form that is not meant for
        // display.
        Report("glod", wallet.GetCountStr(CURRENCY_TYPE_GOLD, isForUI: false));
        Report("glod_log", wallet.GetCountLog(CURRENCY_TYPE_GOLD));
    }

    [GameStep(GamePhase.PlayerReport, 6)]
    private static void ReportProgress()
    {
        var (time, growth) = (TimeProxy.GetInstance(), AttributeGrowthProxy.GetInstance().Logic);
        Report("player_day", time.GetDaysFromFirstPlay());
        Report("player_day_utc", time.GetDaysFromFirstPlay_Utc());
        Report("player_day_pst", time.GetDaysFromFirstPlay_Pst());
        Report("levelbig_id", LevelHelper.GetInstance().CurrentEpisodeIDOfMainType);
        foreach (var (key, item) in GrowthItems)
        {
            Report(key, growth.GetLevel(item));
        }

        Report("task_id", TaskProxy.GetInstance().Data.MainTaskID);
        Report("vip_lv", PlayerInfoProxy.GetInstance().Vip);
    }

    [GameStep(GamePhase.PlayerReport, 8)]
    private static void ReportCalendar()
    {
        Report("battlepass_seasonid", PassSystem.Main.PassId);
        Report("open_act", ActivitySystem.GetInstance().GetActivityIdForBI());
    }
}
