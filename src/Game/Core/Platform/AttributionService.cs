namespace Game.Core;

/// <summary>Finds out which campaign brought the player. Without a store behind the install it has nothing to report.</summary>
public class AttributionService
{
    public virtual void Start(string developerKey, string storeId, ConversionListener listener)
    {
    }

    public virtual void SendEvent(string name, IReadOnlyDictionary<string, string> values) =>
        AnalyticsLog.Instance.Write("attribution", name, values);
}
