/*
 * Gives static access to device ids and phone services, passing most calls through the singleton
 * to its replaceable NativeHelper. The guest id is different: GetUniqueId reads it from
 * Credentials, and otherwise looks for an older one or makes a new one and stores it. Questions
 * that may have no answer go through Ask, which turns empty text into null so that callers can
 * fall back with ??.
 */
using System.Globalization;
using System.Net.NetworkInformation;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ZubrTool;

/// <summary>Keeps the device's identifiers and is the bridge to a phone's own code.</summary>
public sealed class GameUtils : SingletonObject<GameUtils>
{
    private const string UniqueIdKey = "ZUBR_GameUtils_UniqueId";
    /// <summary>
    /// The word itself, not a null reference, so callers must compare with this text to detect a
    /// missing id.
    /// </summary>
    private const string NoId = "null";

    private string? _advertisingId;
    private string _biSetId = "";
    /// <summary>
    /// Keeps the found id for the run. Credentials.Set may decline to store it, and without this
    /// field each call could then make a different guest.
    /// </summary>
    private string? _newUniqueId;

    /// <summary>
    /// Replace it before StartAnalyticsChannel runs; a helper set later gets no InitRQ call from
    /// there.
    /// </summary>
    public NativeHelper Native { get; set; } = new();

    private static NativeHelper Helper => GetInstance().Native;

    /// <summary>The id that opens this installation's guest account. Report only its <see cref="Secrets.Fingerprint"/>.</summary>
    public static string GetUniqueId()
    {
        if (Credentials.Instance.Get(UniqueIdKey) is { Length: > 0 } known)
        {
            return known;
        }

        // An id from an earlier login or a local guest comes before a new one, because a new id
        // would open a different guest account.
        var found = GetInstance()._newUniqueId ??= FindUniqueId() ?? Guid.NewGuid().ToString("N");
        Credentials.Instance.Set(UniqueIdKey, found);
        return found;
    }

    public static string GetAndroidID() => Helper.GetAndroidID();

    public static string GetDeviceID() => Helper.GetDeviceID();

    /// <summary>The advertising id, or "null"; asked for again until there is one.</summary>
    public static string GetAndroidADID() => (GetInstance()._advertisingId ??= Ask(Helper.GetAdvertisingId)) ?? NoId;

    /// <summary>
    /// Asks the helper on each call and neither reads nor fills the cached id.
    /// </summary>
    public static string GetADIDByDevice() => Ask(Helper.GetAdvertisingId) ?? NoId;

    public static string GetCountryCode() => "";

    public static string GetIDFA() => NoId;

    public static string? GetBiGuestUserID() => Ask(Helper.GetBiGuestUserInfo);

    public static string GetAppsFlyerUid() => Helper.GetAppsFlyerUID();

    public static string GetBISetID() => GetInstance()._biSetId;

    public static void SetBiSetID(string id) => GetInstance()._biSetId = id;

    public static void InitRQ(bool debug) => Helper.InitRQ(debug);

    public static void SendEventRQ(string eventName, IReadOnlyDictionary<string, string> values) => Helper.SendEventRQ(eventName, values);

    public static void LoginRQ(string userID) => Helper.LoginRQ(userID);

    public static void InitAF(bool debug, string afKey) => Helper.InitAF(debug, afKey);

    public static void InitGoogleUMP(Action callBack) => Helper.InitGoogleUMP((code, message) =>
    {
        // The code is only logged; callBack runs whatever the outcome of the form.
        Log.Info($"The consent form ended with {code}: {message}");
        callBack();
    });

    public static void ResetUMP() => Helper.ResetUMP();

    /// <summary>For the devices that keep a guest's account in their keychain; no other has anything to set.</summary>
    public static void SetIosKeyChainGuestID(string id) => Helper.SetIosKeyChainGuestID(id);

    public static void Restart() => Guard.Run(Helper.Restart);

    /// <summary>
    /// Descending order puts true first, so an adapter described as "en0" is preferred. Adapters
    /// without a physical address give empty text and are skipped.
    /// </summary>
    public static string GetMacAddress() => NetworkInterface.GetAllNetworkInterfaces()
        .OrderByDescending(adapter => adapter.Description == "en0")
        .Select(adapter => adapter.GetPhysicalAddress().ToString())
        .FirstOrDefault(address => address.Length > 0, "");

    public static int parseFromStr(string text)
    {
        if (!int.TryParse(text, CultureInfo.InvariantCulture, out var value))
        {
            DebugLog.Error("String 转换 Int 报错 :" + text);
        }

        // TryParse leaves 0 on failure, so "abc" and the too large "3000000000" both return 0,
        // just as "0" does.
        return value;
    }

    [GameStep(GamePhase.Start, 2)]
    private static void StartAnalyticsChannel() => InitRQ(GameConstants.DEBUG_MODEL);

    private static string? FindUniqueId() => RememberedUniqueId() ?? ServerAddresses.Instance.LocalGuest();

    // The last login was stored together with the id.
    private static string? RememberedUniqueId()
    {
        try
        {
            // With nothing stored, the empty object yields no id. Damaged JSON and an empty id
            // also give null, so FindUniqueId goes on to the local guest.
            var login = JObject.Parse(Credentials.Instance.Get(VuVariRUV.LAST_USER_INFO) ?? "{}");
            return login.Value<string>(nameof(SDKUserInfo.UniqueId)) is { Length: > 0 } id ? id : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static string? Ask(Func<string?> question)
    {
        // Stays null if the question never delivers an answer.
        string? answer = null;
        Guard.Run(() => answer = question());
        return string.IsNullOrEmpty(answer) ? null : answer;
    }
}
