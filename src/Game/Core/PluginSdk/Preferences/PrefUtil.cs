/*
 * Maps typed values onto the few kinds that the store is used with here: int, float and text.
 * Flags become ints, while doubles, times and objects become text, always in the invariant culture
 * so that a change of region does not spoil them. The setters do not call Save themselves;
 * PrefData does so after each change. Objects share Read and Write, which differ only in the JSON
 * converter passed in.
 */
using System.Globalization;
using Newtonsoft.Json;
using VURUD.Util;

namespace VURUD.Plugin.Pref;

/// <summary>Typed values in the device's preference store. A missing or unreadable one gives the default.</summary>
public static class PrefUtil
{
    public static bool HasKey(string key) => Preferences.HasKey(key);

    public static void DeleteKey(string key) => Preferences.DeleteKey(key);

    /// <summary>Empties the whole store, which also holds the player's progress: the game must never call it.</summary>
    public static void DeleteAll() => Preferences.DeleteAll();

    public static void Save() => Preferences.Save();

    /// <summary>
    /// Asking for the key first keeps a stored empty text apart from a missing one, which gives the
    /// default.
    /// </summary>
    public static string? GetString(string key, string? defVal) => HasKey(key) ? Preferences.GetString(key) : defVal;

    public static void SetString(string key, string? val) => Preferences.SetString(key, val);

    public static int GetInt(string key, int defVal) => Preferences.GetInt(key, defVal);

    public static void SetInt(string key, int val) => Preferences.SetInt(key, val);

    public static float GetFloat(string key, float defVal) => Preferences.GetFloat(key, defVal);

    public static void SetFloat(string key, float val) => Preferences.SetFloat(key, val);

    /// <summary>
    /// The default travels as 1 or 0 as well, and any stored number above 0 counts as true.
    /// </summary>
    public static bool GetBool(string key, bool defVal) => GetInt(key, defVal ? 1 : 0) > 0;

    public static void SetBool(string key, bool val) => SetInt(key, val ? 1 : 0);

    public static double GetDouble(string key, double defVal) =>
        double.TryParse(Preferences.GetString(key), CultureInfo.InvariantCulture, out var number) ? number : defVal;

    public static void SetDouble(string key, double val) => SetString(key, val.ToString(CultureInfo.InvariantCulture));

    /// <summary>
    /// RoundtripKind matches the "O" format of SetDate, so a UTC time comes back as UTC and not
    /// converted to local time.
    /// </summary>
    public static DateTime GetDate(string key, DateTime defVal = default) =>
        DateTime.TryParse(Preferences.GetString(key), CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var date)
            ? date
            : defVal;

    public static void SetDate(string key, DateTime val) => SetString(key, val.ToString("O", CultureInfo.InvariantCulture));

    /// <summary>An object as Newtonsoft's JSON.</summary>
    public static T? GetObject<T>(string key, T? defVal) => Read(key, defVal, JsonConvert.DeserializeObject<T>);

    public static void SetObject<T>(string key, T? val) => Write(key, val, static it => JsonConvert.SerializeObject(it));

    /// <summary>An object as the JSON of <see cref="ObjParser"/>.</summary>
    public static T? GetObj<T>(string key, T? defVal) => Read(key, defVal, ObjParser.ParseObj<T>);

    public static void SetObj<T>(string key, T? val) => Write(key, val, ObjParser.ToJson);

    /// <summary>
    /// Empty text or an exception from the parser leads to the default, and the exception is logged
    /// rather than thrown, so one bad entry does not stop the caller. Whatever the parser returns
    /// is passed on as it is.
    /// </summary>
    private static T? Read<T>(string key, T? defVal, Func<string, T?> parse)
    {
        var json = Preferences.GetString(key);
        if (json.Length == 0)
        {
            return defVal;
        }

        try
        {
            return parse(json);
        }
        catch (Exception error)
        {
            Log.Exception(error, $"Reading the preference {key}");
            return defVal;
        }
    }

    /// <summary>
    /// Null deletes the key, so the next read finds nothing and gives its default; the converter
    /// therefore never receives null.
    /// </summary>
    private static void Write<T>(string key, T? val, Func<T, string> write)
    {
        if (val is null)
        {
            DeleteKey(key);
        }
        else
        {
            SetString(key, write(val));
        }
    }
}
