namespace Game.Core;

/// <summary>Asks for the authorization to track, on the platforms that have such a request.</summary>
public static class AppTrackingTransparency
{
    public enum ATTrackingManagerAuthorizationStatus
    {
        ATTrackingManagerAuthorizationStatusNotDetermined,
        ATTrackingManagerAuthorizationStatusRestricted,
        ATTrackingManagerAuthorizationStatusDenied,
        ATTrackingManagerAuthorizationStatusAuthorized,
        None,
    }

    private static TrackingService Service => OutsideServices.Instance.Tracking;

    public static bool NeedMakeRequest() => Service.NeedsRequest;

    /// <summary>The answer goes to the listeners; none comes where there is no request.</summary>
    public static void RequestATTAuthorization() => Service.Request(status => Listeners.Instance.OnAuthorization?.Invoke(status));

    public static void AddAuthorizationStatusListener(Action<ATTrackingManagerAuthorizationStatus>? listener) =>
        Listeners.Instance.OnAuthorization += listener;

    public static void RemoveAuthorizationStatusListener(Action<ATTrackingManagerAuthorizationStatus>? listener) =>
        Listeners.Instance.OnAuthorization -= listener;

    private sealed class Listeners : CSingleton<Listeners>
    {
        public Action<ATTrackingManagerAuthorizationStatus>? OnAuthorization { get; set; }
    }
}
