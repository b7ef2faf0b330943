/// <summary>The device's settings. So far they cannot be changed, so every switch is on and there is nothing to save.</summary>
public sealed class SettingProxy : SingletonObject<SettingProxy>
{
    public string SettingLanguage { get; set; } = "";

    public bool GetSettingValue_bool(int settingType) => true;

    public bool IsShowSystemEntranceRedpoint(string systemId) => false;

    public void StoreEnterSystemView(string systemId)
    {
    }

    public void LoadData()
    {
    }

    public void SaveData()
    {
    }
}
