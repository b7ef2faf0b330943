namespace Game.Home;

/// <summary>The tab on which the profile and settings screen opens.</summary>
public sealed class UISettingModel(SettingTab tab) : UIModel
{
    public SettingTab Tab { get; } = tab;
}
