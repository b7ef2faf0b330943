/*
 * Asks the content server for the version file and hands the parsed answer to the listeners,
 * together with the type of upgrade that it calls for. Listeners must be added before the check
 * starts, as nothing is kept for late ones. A request that fails and a text that cannot be parsed
 * count alike: both lead back into the check until the attempts are used up, and then to a dialog
 * instead of the listeners.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Net;

/// <summary>Fetches the version file at start-up, trying again by itself a few times and then asking the player.</summary>
public sealed class Upgrade
{
    private const int Attempts = 4;
    private const string ProductionEnvironment = "3";

    private DelUpgradeResponse? _listeners;
    private int _failures;

    public delegate void DelUpgradeResponse(ConnectStage stage, UpgradeResponse? response, UpgradeType type);

    public enum UpgradeType
    {
        /// <summary>No usable answer.</summary>
        Nil = 0,
        None = 1,
        Force = 2,
        Soft = 3,
        Resources = 4,
    }

    /// <summary>The environment that a tester has chosen for the version check.</summary>
    public static string GMSupplEnv { get; set; } = "";

    /// <summary>
    /// Only a debug model can reach the test address, and it does so by default: the empty initial
    /// choice differs from "3", so a tester has to pick "3" to get the formal one.
    /// </summary>
    public static string URLNew => GameConstants.DEBUG_MODEL && GMSupplEnv != ProductionEnvironment
        ? GameConstants.UPGRADE_URL_Test
        : GameConstants.UPGRADE_URL_Formal;

    /// <summary>The content server's folder for this client version, without a trailing slash.</summary>
    public static string GetCDNURL() => $"{URLNew}{GameVersion.GetInstance().ClientVersion}/Android";

    public void AddUpgradeResponseListener(DelUpgradeResponse? listener) => _listeners += listener;

    public void CheckUpgradeInfoNew()
    {
        BIEventHelper.SendEvent("CheckUpgrade_start");
        // With the check switched off, the listeners hear Error and Nil at once and no request
        // goes out. This is the one path that reports an error to them.
        if (GameConstants.DEBUG_MODEL && !GameConstants.OpenUpgrade)
        {
            _listeners?.Invoke(ConnectStage.Error, null, UpgradeType.Nil);
            return;
        }

        NetworkConnect.Instance.GetRequest(GetCDNURL() + "/version", GameConstants.UPGRADE_REQUEST_TIMEOUT, OnReply);
    }

    private static UpgradeResponse? Parse(string text)
    {
        try
        {
            var json = JObject.Parse(text);
            var response = json.ToObject<UpgradeResponse>()!;
            TakeAppSettings(response.data, json.SelectToken("data.app.config"));
            DropUnsafeResources(response.data);
            return response;
        }
        catch (Exception error) when (error is JsonException or ArgumentException)
        {
            return null;
        }
    }

    private static void TakeAppSettings(UpgradeResponseGroup.Data? data, JToken? config)
    {
        // A missing config counts as an empty one and is accepted. A single value that is not a
        // text rejects the whole config, and the review flag is then left as it was too.
        var entries = (config as JObject)?.Properties().ToArray() ?? [];
        if (data is null || entries.Any(entry => entry.Value.Type != JTokenType.String))
        {
            BIEventHelper.SendPureEvent("log_error_upgrade_res", ("e", data is null ? "no data" : "a config value is not a text"));
        }
        else if (data.app is { } app)
        {
            app.config = entries.ToDictionary(entry => entry.Name, entry => entry.Value.ToString());
            NetWorkHelper.ReviewFlag = app.review;
        }
    }

    // The resources version becomes part of addresses and folders, so nobody gets to see one that is not four numbers.
    private static void DropUnsafeResources(UpgradeResponseGroup.Data? data)
    {
        // Only the version is blanked; the rest of the response still reaches the listeners.
        if (data?.resources is { } resources && !VersionUtility.IsCompleteVersion(resources.ver))
        {
            resources.ver = "";
        }
    }

    private void OnReply(ConnectStage stage, string text, long code)
    {
        if (stage == ConnectStage.Wait)
        {
            return;
        }

        if (stage == ConnectStage.Success && Parse(text) is { } response)
        {
            _listeners?.Invoke(stage, response, VersionUtility.UpgradeTypeWithUR(response));
            return;
        }

        DebugLog.Error($"log_error_upgrade {text} -{code}");
        BIEventHelper.SendPureEvent("log_error_upgrade", ("req", text), ("code", $"{code}"));
        // Failures 1 to 3 ask again immediately; the 4th goes on to a dialog.
        if (++_failures < Attempts)
        {
            CheckUpgradeInfoNew();
            return;
        }

        BIEventHelper.SendEvent("CheckUpgrade_error");
        // The player is offered another try only if the local server has not failed, since asking
        // again could not reach it.
        if (ServerAddresses.Instance.LocalHasFailed())
        {
            UpgradeDialogs.ShowUnusableFolder(Device.Current.DataFolder);
            return;
        }

        UpgradeDialogs.ShowConnectionFailure(TryAgain);
    }

    private void TryAgain()
    {
        // Without the reset the next failure would be the 5th and bring the dialog back at once,
        // instead of after four new attempts.
        _failures = 0;
        CheckUpgradeInfoNew();
    }
}
