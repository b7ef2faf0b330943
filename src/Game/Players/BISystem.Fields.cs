/*
 * Gathers the values that describe the player and the installation for analytics events. One
 * method reads the player's state from the game's proxies; the other combines the app id, clocks
 * and build mode with attribution values picked from _conversionData. Each call fills a new
 * dictionary, so the values are those of that moment.
 */
using System.Globalization;
using static Game.Config.GameConstants;

namespace Game.Core;

// What accompanies every event. It is collected only while something listens.
public sealed partial class BISystem
{
    /// <summary>
    /// Works as an allow list: CollectFixedFields copies no other key from _conversionData.
    /// </summary>
    private static readonly string[] AttributionKeys =
    [
        "ad_id", "adgroup", "adgroup_id", "adset_id", "af_adset_id", "af_status", "campaign", "campaign_name", "campaign_id", "af_c_id",
        "media_source", "agency", "af_ad", "af_ad_id", "af_ad_type",
    ];

    private static Dictionary<string, object?> CollectCommonParameters()
    {
        var (wallet, time) = (CoinProxy.GetInstance(), TimeProxy.GetInstance());
        // The keys, "glod" included, are the field names of the collected data, so respelling one
        // renames that field.
        return new()
        {
            ["playerid"] = User.UserID,
            ["equip_lead_id"] = Player.GetInstance().CurrentRoleID,
            ["diamond"] = wallet.GetNumber(CURRENCY_TYPE_DIAMOND),
            ["glod"] = wallet.GetCountStr(CURRENCY_TYPE_GOLD, isForUI: false),
            ["glod_log"] = wallet.GetCountLog(CURRENCY_TYPE_GOLD),
            ["player_day"] = time.GetDaysFromFirstPlay(),
            ["player_day_utc"] = time.GetDaysFromFirstPlay_Utc(),
            ["player_day_pst"] = time.GetDaysFromFirstPlay_Pst(),
            ["levelbig_id"] = LevelHelper.GetInstance().CurrentEpisodeIDOfMainType,
            ["vip_lv"] = PlayerInfoProxy.GetInstance().Vip,
        };
    }

    private Dictionary<string, object?> CollectFixedFields()
    {
        // The client time is the device's local time followed by its UTC offset in hours, such as
        // +02; the invariant culture keeps the format independent of the device's language.
        var fields = new Dictionary<string, object?>
        {
            ["app_id"] = AppID,
            ["client_time"] = DateTimeOffset.Now.ToString("yyyy-MM-dd HH:mm:ss zz", CultureInfo.InvariantCulture),
            ["server_time"] = TimeHelper.ConvertLong2DT(TimeHelper.GetTimeStamp_UTC()),
            ["debug_mode"] = DEBUG_MODEL,
        };
        // A key without a value in _conversionData is left out instead of being added as null.
        foreach (var key in AttributionKeys.Where(_conversionData.ContainsKey))
        {
            fields[key] = _conversionData[key];
        }

        return fields;
    }
}
