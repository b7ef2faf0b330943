namespace Game.Core;

/// <summary>Hands each event to the three analytics services, always in the same order.</summary>
public sealed class BISdkProxy
{
    private const string LoginEvent = "login";

    private static ProductAnalytics Product => OutsideServices.Instance.ProductAnalytics;

    public void Init(bool debug, IReadOnlyDictionary<string, object?> deviceFields)
    {
        Product.Start(AppSettings.Find("analytics.appId") ?? "", AppSettings.Find("analytics.receiver") ?? "", debug);
        Product.SetSuperProperties(deviceFields);
        Product.EnableAutomaticEvents(AutomaticEvents.AppStart | AutomaticEvents.AppEnd | AutomaticEvents.AppInstall);
    }

    /// <param name="onlyAf">Whether the product analytics do without this event.</param>
    public void Send(string name, IReadOnlyDictionary<string, object?> parameters, bool onlyAf)
    {
        var texts = parameters.ToDictionary(entry => entry.Key, entry => ToText(entry.Value));
        OutsideServices.Instance.Attribution.SendEvent(name, texts);

        // This channel has heard of the login in its own way.
        if (!name.Equals(LoginEvent, StringComparison.OrdinalIgnoreCase))
        {
            ZubrTool.GameUtils.SendEventRQ(name, texts);
        }

        if (!onlyAf)
        {
            Product.Track(name, parameters);
        }
    }

    private static string ToText(object? value) => value is IEnumerable<string> texts
        ? string.Join(',', texts)
        : Convert.ToString(value, Device.Current.SystemCulture) ?? "";
}
