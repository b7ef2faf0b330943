/*
 * Turns the callbacks of the attribution service into analytics events. StartAttribution runs as a
 * step of the Start phase and gives the service a new listener, whose methods the service may then
 * call. The listener holds no state of its own.
 */
using Values = System.Collections.Generic.Dictionary<string, object?>;

namespace Game.Core;

/// <summary>Passes what the <see cref="AttributionService"/> reports, on the main thread, on to analytics.</summary>
public sealed class ConversionListener
{
    private const string AppOpenEvent = "onAppOpenAttribution";

    // Analytics takes only letters, digits and underscores in the name of a parameter.
    private static readonly (string From, string To)[] Renamed =
        [("click-timestamp", "click_timestamp"), ("engagement_type_parity_enabled?", "engagement_type_parity_enabled")];

    private static BISystem Analytics => BISystem.GetInstance();

    public void OnConversionDataSuccess(Values values)
    {
        // Renames in the caller's own dictionary: click-timestamp = 5 becomes click_timestamp = 5.
        // Absent names are skipped, and a value already under the new name is overwritten.
        foreach (var (from, to) in Renamed)
        {
            if (values.Remove(from, out var value))
            {
                values[to] = value;
            }
        }

        // Both calls get the same dictionary, so the renaming has to be finished by now.
        Analytics.SendBIEvent("sendagentattribute", values);
        Analytics.SetConversionData(values);
    }

    public void OnConversionDataFail(string error)
    {
        Log.Info($"didReceiveConversionDataWithError {error}");
        Analytics.SendBIEvent("onConversionDataFail");
    }

    public void OnAppOpenAttribution(Values values)
    {
        Log.Info(AppOpenEvent);
        Analytics.SendBIEvent(AppOpenEvent, values);
    }

    public void OnAppOpenAttributionFailure(string error)
    {
        Log.Info($"onAppOpenAttributionFailure {error}");
        // Failure shares its event name with success; the Error parameter tells them apart.
        BIEventHelper.SendEvent(AppOpenEvent, ("Error", error));
    }

    /// <summary>
    /// Missing settings are passed on as empty texts.
    /// </summary>
    [GameStep(GamePhase.Start, 1)]
    private static void StartAttribution() => OutsideServices.Instance.Attribution.Start(
        AppSettings.Find("attribution.developerKey") ?? "", AppSettings.Find("attribution.storeId") ?? "", new ConversionListener());
}
