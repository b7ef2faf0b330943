namespace Game.Core;

/// <summary>The road of every analytics event: it adds what describes the player and the device, and hands over to the sinks.</summary>
public sealed partial class BISystem : SingletonObject<BISystem>, IChangeUser
{
    private readonly BISdkProxy _sinks = new();
    private readonly Dictionary<string, object?> _commonParameters = [];
    private readonly Dictionary<string, object?> _conversionData = [];
    private bool _alreadyInit;
    private bool _archiveLoaded;

    /// <summary>Whether the feature stores may be asked for the player's state.</summary>
    public static bool Archive_Loaded
    {
        get => GetInstance()._archiveLoaded;
        set => GetInstance()._archiveLoaded = value;
    }

    private static ProductAnalytics Product => OutsideServices.Instance.ProductAnalytics;

    public void Init()
    {
        if (!_alreadyInit)
        {
            _sinks.Init(GameConstants.DEBUG_MODEL, DeviceFields().ToDictionary(field => field.Key, object? (field) => field.Value));
            _alreadyInit = true;
        }
    }

    /// <summary>Tells the sinks who has logged in.</summary>
    public void Login()
    {
        Product.Login(User.UserID);
        ZubrTool.GameUtils.LoginRQ(User.UserID);
    }

    /// <summary>Takes the server's time in milliseconds.</summary>
    public void CalibrateTime(long serverTime) => Product.CalibrateTime(serverTime);

    /// <summary>
    /// Sends an event; the fixed fields are added to the caller's map. A failure is logged and never reaches the caller.
    /// </summary>
    public void SendBIEvent(string name, Dictionary<string, object?>? parameters = null, bool onlyAf = false)
    {
        try
        {
            if (_archiveLoaded)
            {
                FillCommonParameters();
            }

            Product.SetSuperProperties(_commonParameters);
            Send(name, parameters ?? [], onlyAf);
        }
        catch (Exception error)
        {
            Log.Exception(error, $"Analytics event {name}");
            DebugLog.Error($"@BISystem SendBIEvent() Error when Send BI event: name = {name}, exception = {error}");
        }
    }

    /// <summary>Reports a video that has earned its reward, with what the network tells of it.</summary>
    public void SendAdRevenueEvent(Dictionary<string, object?> ad) => SendBIEvent("toyTheatre_sdk_ad_revenue", ad);

    /// <summary>Sends an event without the player's state; nothing is sent before <see cref="Init"/>.</summary>
    public void SendPureEvent(string name, Dictionary<string, object?>? parameters = null)
    {
        if (!_alreadyInit)
        {
            return;
        }

        try
        {
            Send(name, parameters ?? [], onlyAf: false);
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

    public void ChangeUser()
    {
        _archiveLoaded = false;
        _commonParameters.Clear();
    }

    private void Send(string name, Dictionary<string, object?> parameters, bool onlyAf)
    {
        AddFixedFields(parameters);
        _sinks.Send(name, parameters, onlyAf);
    }
}
