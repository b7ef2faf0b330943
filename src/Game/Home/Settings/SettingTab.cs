namespace Game.Home;

/// <summary>The tabs of the profile and settings screen, from left to right.</summary>
public enum SettingTab
{
    Profile,
    Ranks,
    Settings,
    Mail,
}
