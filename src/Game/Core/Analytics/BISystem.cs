namespace Game.Core;

/// <summary>The road of every analytics event. Nothing leaves the machine: events go to whoever listens to <see cref="Sent"/>.</summary>
public sealed partial class BISystem : SingletonObject<BISystem>, IChangeUser
{
    private readonly Dictionary<string, object?> _conversionData = [];
    private bool _alreadyInit;
    private bool _archiveLoaded;

    public event Action<AnalyticsEvent>? Sent;

    /// <summary>Whether the feature stores may be asked for the player's state.</summary>
    public static bool Archive_Loaded
    {
        get => GetInstance()._archiveLoaded;
        set => GetInstance()._archiveLoaded = value;
    }

    /// <summary>The server's time in milliseconds when it was first heard; 0 before.</summary>
    public long CalibratedTime { get; private set; }

    public void Init() => _alreadyInit = true;

    /// <summary>Tells the analytics channel who has logged in.</summary>
    public void Login() => ZubrTool.GameUtils.LoginRQ(User.UserID);

    public void CalibrateTime(long serverTime) => CalibratedTime = serverTime;

    /// <summary>Sends an event. A failing sink is logged and never reaches the caller.</summary>
    public void SendBIEvent(string name, Dictionary<string, object?>? parameters = null, bool onlyAf = false)
    {
        try
        {
            Send(name, parameters, onlyAf, withState: _archiveLoaded && User.IsLoggedIn);
        }
        catch (Exception error)
        {
            DebugLog.Error($"@BISystem SendBIEvent() Error when Send BI event: name = {name}, exception = {error}");
        }
    }

    /// <summary>Sends an event without the player's state; nothing is sent before <see cref="Init"/>.</summary>
    public void SendPureEvent(string name, Dictionary<string, object?>? parameters = null)
    {
        if (!_alreadyInit)
        {
            return;
        }

        try
        {
            Send(name, parameters, onlyAf: false, withState: false);
        }
        catch (Exception)
        {
            // Error lines are sent this way, so logging the failure would loop.
        }
    }

    public void SetConversionData(Dictionary<string, object?>? dictionary)
    {
        foreach (var (key, value) in dictionary ?? [])
        {
            _conversionData[key.ToLowerInvariant()] = value;
        }
    }

    public string GetAf(string key) => _conversionData.GetValueOrDefault(key)?.ToString() ?? "";

    /// <summary>A value of the location lookup; empty, as no lookup is made from this machine.</summary>
    public string GetClientInfo(string key) => "";

    public void ChangeUser() => _archiveLoaded = false;

    private void Send(string name, Dictionary<string, object?>? parameters, bool onlyAf, bool withState) =>
        Sent?.Invoke(new AnalyticsEvent(name, parameters ?? [], onlyAf)
        {
            FixedFields = CollectFixedFields(),
            CommonParameters = withState ? CollectCommonParameters() : [],
        });
}
