/*
 * Supplies two sets of values that travel with events. The common parameters are rebuilt by
 * SendBIEvent once the archive is loaded and become the super properties of the product analytics.
 * The fixed fields are written by Send straight into the map of the single event, pure or not.
 */
using System.Globalization;

namespace Game.Core;

// What accompanies every event.
public sealed partial class BISystem
{
    /// <summary>
    /// Keys must be lower case, because SetConversionData lowers them before storing.
    /// </summary>
    private static readonly string[] AttributionKeys =
    [
        "ad_id", "adgroup", "adgroup_id", "adset_id", "af_adset_id", "af_status", "campaign", "campaign_name", "campaign_id", "af_c_id",
        "media_source", "agency", "af_ad", "af_ad_id", "af_ad_type",
    ];

    // The id itself opens the guest account, so only its fingerprint is reported.
    private string DeviceId => field ??= Secrets.Fingerprint(ZubrTool.GameUtils.GetUniqueId());

    /// <summary>Adds one of the player's common parameters; for the steps of <see cref="GamePhase.PlayerReport"/>.</summary>
    public static void Report(string key, object value) => GetInstance()._commonParameters[key] = value;

    /// <summary>
    /// Clearing first drops values that no step reports any more. Device fields come last, so they
    /// win over a reported value with the same key.
    /// </summary>
    private void FillCommonParameters()
    {
        _commonParameters.Clear();
        if (AccountSDKProxy.GetInstance().IsLogin())
        {
            GameSteps.GetInstance().Run(GamePhase.PlayerReport);
        }

        foreach (var (key, value) in DeviceFields())
        {
            _commonParameters[key] = value;
        }
    }

    private (string Key, string Value)[] DeviceFields() =>
    [
        ("app_id", GameConstants.AppID),
        ("SdkUid", DeviceId),
        ("advertising_id", ZubrTool.GameUtils.GetAndroidADID()),
        ("android_id", ZubrTool.GameUtils.GetAndroidID()),
    ];

    /// <summary>
    /// Overwrites a caller's value under the same key. Here app_id is an integer, whereas
    /// DeviceFields gives it as text.
    /// </summary>
    private void AddFixedFields(Dictionary<string, object?> parameters)
    {
        parameters["app_id"] = int.Parse(GameConstants.AppID, CultureInfo.InvariantCulture);
        parameters["SdkUid"] = DeviceId;
        parameters["client_time"] = Time.Clock.GetLocalNow().ToString("yyyy-MM-dd HH:mm:ss zz", CultureInfo.InvariantCulture);
        parameters["server_time"] = ServerTimeManager.Instance.GetCurrentServer();
        parameters["debug_mode"] = GameConstants.DEBUG_MODEL;
        parameters["advertising_id"] = ZubrTool.GameUtils.GetAndroidADID();
        parameters["android_id"] = ZubrTool.GameUtils.GetAndroidID();
        foreach (var key in AttributionKeys)
        {
            if (_conversionData.TryGetValue(key, out var value))
            {
                parameters[key] = value;
            }
        }
    }
}
