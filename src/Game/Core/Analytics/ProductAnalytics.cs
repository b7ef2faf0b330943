namespace Game.Core;

/// <summary>
/// The analytics service that gets the events with the types of their values. This one writes them to the log on this machine.
/// Both maps go on changing after a call.
/// </summary>
public class ProductAnalytics
{
    private IReadOnlyDictionary<string, object?> _superProperties = new Dictionary<string, object?>();

    public virtual void Start(string appId, string receiver, bool debug)
    {
    }

    /// <summary>Replaces what accompanies every event from now on.</summary>
    public virtual void SetSuperProperties(IReadOnlyDictionary<string, object?> properties) => _superProperties = properties;

    public virtual void EnableAutomaticEvents(AutomaticEvents events)
    {
    }

    public virtual void Login(string userID)
    {
    }

    public virtual void CalibrateTime(long serverTime)
    {
    }

    public virtual void Track(string name, IReadOnlyDictionary<string, object?> parameters)
    {
        var all = new Dictionary<string, object?>(_superProperties);
        foreach (var (key, value) in parameters)
        {
            all[key] = value;
        }

        AnalyticsLog.Instance.Write("product", name, all);
    }
}
