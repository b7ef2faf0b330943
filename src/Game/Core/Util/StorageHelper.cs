namespace Game.Core;

/// <summary>Typed access to the device's preference store; an absent key reads as 0 or the empty text.</summary>
public static class StorageHelper
{
    public static void SaveInt(string key, int value) => Preferences.SetInt(key, value);

    public static int LoadInt(string key) => Preferences.GetInt(key);

    public static void SaveString(string key, string? value) => Preferences.SetString(key, value);

    public static string LoadString(string key) => Preferences.GetString(key);

    public static bool HasKey(string key) => Preferences.HasKey(key);

    public static void Save() => Preferences.Save();
}
