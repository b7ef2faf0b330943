using System.Globalization;

namespace Engine;

/// <summary>Small values and long texts that outlive the process, kept in the device's data folder.</summary>
public static class Preferences
{
    private static PreferenceStore? _store;
    private static Device? _device;

    static Preferences()
    {
        Stage.Resetting += Close;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Close();
    }

    public static string Folder => Store.Folder;

    /// <summary>Whether changes cannot be written at the moment, so that they would be lost with the process.</summary>
    public static bool IsFailing => _store is { IsFailing: true };

    private static PreferenceStore Store
    {
        get
        {
            if (_store == null || _device != Device.Current)
            {
                Flush();
                _device = Device.Current;
                _store = new PreferenceStore(Path.Combine(_device.DataFolder, "preferences"));
            }

            return _store;
        }
    }

    public static bool HasKey(string key) => Store.Get(key) != null;

    public static string GetString(string key, string defaultValue = "") => Store.Get(key) ?? defaultValue;

    public static int GetInt(string key, int defaultValue = 0) =>
        int.TryParse(Store.Get(key), CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    public static float GetFloat(string key, float defaultValue = 0) =>
        float.TryParse(Store.Get(key), CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    public static void SetString(string key, string? value) => Store.Set(key, value ?? "");

    public static void SetInt(string key, int value) => Store.Set(key, value.ToString(CultureInfo.InvariantCulture));

    public static void SetFloat(string key, float value) => Store.Set(key, value.ToString(CultureInfo.InvariantCulture));

    public static void DeleteKey(string key) => Store.Set(key, null);

    /// <summary>Removes every value at once, the player's progress included.</summary>
    public static void DeleteAll() => Store.Clear();

    /// <summary>True once after a key's file was found damaged, so that its value is an older one or none.</summary>
    public static bool TakeDamageReport(string key) => Store.TakeDamageReport(key);

    /// <summary>Has the changes written in the background; they are also written when the program ends.</summary>
    public static void Save() => Store.Save();

    /// <summary>Blocks until the changes have been written, and tells whether all of them are on the disk now.</summary>
    public static bool Flush() => _store?.Flush() ?? true;

    private static void Close()
    {
        Flush();
        _store = null;
    }
}
