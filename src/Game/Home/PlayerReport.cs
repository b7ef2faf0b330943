/*
 * Reports the player's account, strength, wealth, progress and calendar as key and value pairs.
 * Nothing here calls the four methods: each carries a GameStep mark with the PlayerReport phase
 * and a number, and takes what it reports from the game's singletons at the moment it runs. The
 * numbers 1, 2, 6 and 8 leave gaps for steps declared elsewhere, so renumbering one can move it
 * past them.
 */
using static Game.Config.GameConstants;
using static Game.Core.BISystem;

namespace Game.Home;

/// <summary>What every analytics event says about the player. The modes add their own parameters in between.</summary>
public static class PlayerReport
{
    /// <summary>
    /// Pairs each reported key with the attribute whose growth level it carries. ReportProgress
    /// walks the table in this order, so a new row is all that a further level needs.
    /// </summary>
    private static readonly (string Key, int AttributeID)[] GrowthLevels =
    [
        ("atk_lv", COMBAT_ATTRIBUTE_ATTACK_POWER),
        ("hp_lv", COMBAT_ATTRIBUTE_HP_MAX),
        ("hprecovery_lv", COMBAT_ATTRIBUTE_HP_RECOVERY_SPEED),
        ("crt_lv", COMBAT_ATTRIBUTE_CRIT_RATE),
        ("crtdamage_lv", COMBAT_ATTRIBUTE_CRITIAL_DAMAGE),
        ("aspd_lv", COMBAT_ATTRIBUTE_ATTACK_SPEED),
        ("combo_two", COMBAT_ATTRIBUTE_2_COMBOS_RATE),
        ("combo_three", COMBAT_ATTRIBUTE_3_COMBOS_RATE),
        ("atk_ad_lv", COMBAT_ATTRIBUTE_ADVANCED_ATTACK_POWER),
        ("normalenemydamage_lv", COMBAT_ATTRIBUTE_NORMAL_ENEMY_DAMAGE),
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
        // Read once, so that the full value and its logarithm describe the same power.
        var power = player.FightingCapacity.GetFCV();
        Report("equip_lead_id", player.CurrentRoleID);
        Report("total_power", power.ToJson());
        Report("total_power_log", power.Log);
        Report("diamond", wallet.GetNumber(CURRENCY_TYPE_DIAMOND));
        // Gold goes out as text in its non-display form, with its logarithm beside it, whereas
        // diamonds go out as a plain number. The key texts are the names Report receives, so
        // changing one would report under a different name.
        Report("glod", wallet.GetCountStr(CURRENCY_TYPE_GOLD, isForUI: false));
        Report("glod_log", wallet.GetCountLog(CURRENCY_TYPE_GOLD));
    }

    [GameStep(GamePhase.PlayerReport, 6)]
    private static void ReportProgress()
    {
        // The day count since the first play is sent three times, under one key for each way of
        // counting that TimeProxy offers.
        var (time, growth) = (TimeProxy.GetInstance(), AttributeGrowthProxy.GetInstance().Logic);
        Report("player_day", time.GetDaysFromFirstPlay());
        Report("player_day_utc", time.GetDaysFromFirstPlay_Utc());
        Report("player_day_pst", time.GetDaysFromFirstPlay_Pst());
        Report("levelbig_id", LevelHelper.GetInstance().CurrentEpisodeIDOfMainType);
        foreach (var (key, attribute) in GrowthLevels)
        {
            Report(key, growth.GetLevel(attribute));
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
