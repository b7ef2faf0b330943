using Newtonsoft.Json;
using VURUD.Plugin.CommSettings;
using VURUD.Util;

namespace VURUD.Plugin.Encrypt;

/// <summary>
/// Agrees on a session key with the application service, encrypts what requests to it carry, and signs them.
/// </summary>
public sealed partial class HttpSecurity : CSingleton<HttpSecurity>
{
    private readonly long _startTimeStamp = DateUtil.GetCurrentTimeStamp(true);
    private string _host = AppSettings.Get("sdk.url");
    private bool _debug;
    private AESUtil? _aes;

    /// <summary>Whether there is a session key.</summary>
    public bool IsReady => _aes is not null;

    public string SDK_ID => $"{_startTimeStamp}";

    /// <summary>The digest of the texts in ordinal order, whatever order they are given in.</summary>
    public static string MakeSign(params string?[] parts) => MD5Util.StrToMD5(string.Concat(parts.Order(StringComparer.Ordinal)));

    public static List<T> JsonArrayToList<T>(string json) => JsonConvert.DeserializeObject<List<T>>(json) ?? [];

    /// <summary>Turns to the test service for good, and writes the exchange to the log without its secrets.</summary>
    public void SetDebug()
    {
        _host = AppSettings.Get("sdk.testUrl");
        _debug = true;
    }

    /// <summary>Whether there is a session key, which is asked for and awaited if need be.</summary>
    public async Task<bool> CheckReady(float timeOutSeconds)
    {
        if (IsReady)
        {
            return true;
        }

        var exchange = _aesGetTask?.Task ?? RequestAES();
        var end = Time.RealTime + timeOutSeconds;
        await Wait.Until(() => exchange.IsCompleted || Time.RealTime >= end);
        return exchange.IsCompleted && IsReady;
    }

    public async Task WaitReady(float timeOutSeconds, Action<bool>? callback)
    {
        var isReady = await CheckReady(timeOutSeconds);
        Guard.Run(() => callback?.Invoke(isReady));
    }

    public Dictionary<string, string> MakeHeaders(IReadOnlyDictionary<string, string>? extra = null)
    {
        var settings = SettingLoader.CommSetting;
        var appId = settings?.CurPlatformAppId ?? "";
        var timestamp = $"{DateUtil.GetCurrentTimeStamp(true)}";
        var random = $"{Guid.NewGuid():N}";
        var headers = new Dictionary<string, string>
        {
            ["Content-Type"] = "application/json",
            ["Velbrant-App-ID"] = appId,
            ["Velbrant-App-Version"] = GameVersion.GetInstance().ClientVersion,
            ["Velbrant-Sdk-ID"] = SDK_ID,
            ["Velbrant-Sdk-Version"] = HXPluginConst.Version,
            ["sign"] = MakeSign(appId, settings?.UniSdkToken, SDK_ID, timestamp, random),
            ["random"] = random,
            ["timestamp"] = timestamp,
        };
        foreach (var (name, value) in extra ?? new Dictionary<string, string>())
        {
            headers[name] = value;
        }

        return headers;
    }

    /// <summary>The encrypted text, or null without a session key.</summary>
    public string? EncryptHttpParam(string text) => _aes?.Encrypt(text);

    /// <summary>The decrypted text, or null without a session key.</summary>
    public string? DecryptHttpResponse(string text) => _aes?.Decrypt(text);

    public string MakeEncryptHttpReqJson(string text) => JsonConvert.SerializeObject(new { data = EncryptHttpParam(text) ?? "" });

    private void LogDebug(string text)
    {
        if (_debug)
        {
            Log.Info(text);
        }
    }
}
