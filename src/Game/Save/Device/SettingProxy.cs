/*
 * Holds the device's settings in memory and writes them all as one JSON text when something
 * changes. LoadData has to run before anything is set, or the next save replaces the stored
 * settings with blank ones. Visits to entrances count for one played day; both methods that use
 * them call BeginNewDay first, which clears the marks of another day.
 */
using Newtonsoft.Json;
using static Game.Config.GameConstants;

namespace Game.Save;

/// <summary>What belongs to the device and outlasts a change of account: switches, language and the day's visits to entrances.</summary>
public sealed class SettingProxy : SingletonObject<SettingProxy>
{
    public const int ON = 1;
    public const int OFF = 0;
    public const string StorageKey = "player_setting";

    private const int Visited = 1;

    public SettingStorageData StorageData { get; private set; } = new();

    /// <summary>The name of a <see cref="LanguageType"/>; null until the first login screen has stored one.</summary>
    public string? SettingLanguage
    {
        get => StorageData.settingLanguage;
        set
        {
            if (value != StorageData.settingLanguage)
            {
                StorageData.settingLanguage = value;
                SaveData();
            }
        }
    }

    public void LoadData()
    {
        // Missing or unreadable text gives the defaults, which are not written until the next
        // save.
        StorageData = ReadStored() ?? CreateDefaults();
        ApplyMotion();
    }

    public void SaveData() => StorageHelper.SaveString(StorageKey, StorageData.ToJson());

    public bool GetSettingValue_bool(int settingType) => GetSettingValue_int(settingType) == ON;

    /// <summary>
    /// A type that was never stored counts as on.
    /// </summary>
    public int GetSettingValue_int(int settingType) => StorageData.settingType2Value.GetValueOrDefault(settingType, ON);

    public void SetSettingValue(int settingType, bool on)
    {
        // Types outside the range are ignored without a word.
        if (settingType is >= SETTING_TYPE_MIN and <= SETTING_TYPE_MAX)
        {
            StorageData.settingType2Value[settingType] = on ? ON : OFF;
            SaveData();
            ApplyMotion();
        }
    }

    /// <summary>Whether an entrance has not been visited today. The id is that of a feature, or any text of the caller's choice.</summary>
    public bool IsShowSystemEntranceRedpoint(string systemId)
    {
        // A closed feature shows no dot; an id that is not in the table skips this check.
        if (TableDatas.HasID_SystemOpen(systemId) && !SystemManagement.IsSystemOpen(systemId))
        {
            return false;
        }

        if (BeginNewDay())
        {
            SaveData();
        }

        return StorageData.systemEnteredStatus.GetValueOrDefault(systemId) == 0;
    }

    public void StoreEnterSystemView(string systemId)
    {
        // The result can be ignored: on a new day the marks are empty, so the test below passes
        // and SaveData stores the new day as well.
        BeginNewDay();
        if (StorageData.systemEnteredStatus.GetValueOrDefault(systemId) != Visited)
        {
            StorageData.systemEnteredStatus[systemId] = Visited;
            SaveData();
        }
    }

    private static SettingStorageData CreateDefaults() => new()
    {
        settingType2Value =
        {
            [SETTING_TYPE_BGM] = ON,
            [SETTING_TYPE_AMBIENT_SOUNDS] = ON,
            [SETTING_TYPE_SCREEN_SHAKE] = ON,
            [SETTING_TYPE_POWER_SAVING_MODEL] = ON,
        },
    };

    private static SettingStorageData? ReadStored()
    {
        try
        {
            return StorageHelper.HasKey(StorageKey) ? SettingStorageData.ReadJson(StorageHelper.LoadString(StorageKey)) : null;
        }
        catch (JsonException error)
        {
            Log.Warning($"The stored settings are unreadable and start afresh: {error.Message}");
            return null;
        }
    }

    /// <summary>
    /// Inverted: screen shake off means reduced motion on.
    /// </summary>
    private void ApplyMotion() => Comfort.ReducedMotion = !GetSettingValue_bool(SETTING_TYPE_SCREEN_SHAKE);

    /// <summary>
    /// Returns true when it has changed the data, which the caller must then save. With birthday 4
    /// and today 5, the marks are cleared and birthday becomes 5; any difference counts, even a
    /// smaller number.
    /// </summary>
    private bool BeginNewDay()
    {
        var today = TimeProxy.GetInstance().GetPlayedDays();
        if (today == StorageData.birthday)
        {
            return false;
        }

        StorageData.systemEnteredStatus.Clear();
        StorageData.birthday = today;
        return true;
    }
}
