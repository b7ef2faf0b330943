namespace ZubrTool;

/// <summary>The services of a phone's own code. These are the answers of a machine that has none; a phone host overrides them.</summary>
public class NativeHelper
{
    public virtual string GetAndroidID() => "";

    public virtual string GetDeviceID() => "";

    public virtual string? GetAdvertisingId() => null;

    public virtual string? GetBiGuestUserInfo() => null;

    public virtual string GetAppsFlyerUID() => "";

    public virtual void InitRQ(bool debug)
    {
    }

    public virtual void SendEventRQ(string eventName, IReadOnlyDictionary<string, string> values) =>
        AnalyticsLog.Instance.Write("channel", eventName, values);

    public virtual void LoginRQ(string userID)
    {
    }

    public virtual void InitAF(bool debug, string key)
    {
    }

    /// <summary>Shows the consent form where one is needed, then reports a code and a message.</summary>
    public virtual void InitGoogleUMP(Action<int, string> done) => done(0, "success");

    public virtual void ResetUMP()
    {
    }

    public virtual void SetIosKeyChainGuestID(string id)
    {
    }

    public virtual void Restart()
    {
    }
}
