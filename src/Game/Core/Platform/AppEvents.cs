namespace Game.Core;

/// <summary>The app events of the social network that players can sign in with.</summary>
public class AppEvents
{
    public virtual void LogPurchase(decimal price, string currency, IReadOnlyDictionary<string, object> parameters) =>
        AnalyticsLog.Instance.Write("network", "purchase", new { price, currency, parameters });
}
