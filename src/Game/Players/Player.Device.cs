/*
 * Keeps small switches and values in the device's Preferences instead of the saved player record.
 * The on/off properties go through IsOn and Switch, which store 1 or 0. Their keys are the same
 * for every account on the device, while GetPlayerPrefsInt and SetPlayerPrefsInt run theirs
 * through PerUser. Save writes out the settings and then the preferences, and ChangeUser calls it
 * too.
 */
namespace Game.Players;

// What belongs to the device rather than to the archive.
public sealed partial class Player
{
    private const string SkillAutoReleaseKey = "qv_key_player_skill_auto_release";
    private const string LastVideoKey = "qv_key_player_last_played_video_name";
    private const string AgreedKey = "qv_key_player_agree_privacy_policy_and_terms_of_use";
    private const string SettingRedpointKey = "qv_key_palyer_setting_redpoint";
    private const string RoleItemClickKey = "qv_key_player_main_view_role_item_click";
    private const string RoleJumpKey = "qv_key_player_enterGame_role_firstJump";

    public bool Skill_autoRelease
    {
        get => IsOn(SkillAutoReleaseKey);
        set => Switch(SkillAutoReleaseKey, value);
    }

    public bool PlayerAgreedPrivatePolicyAndTermsofuse
    {
        get => IsOn(AgreedKey);
        set => Switch(AgreedKey, value);
    }

    public bool Main_view_role_item_click
    {
        get => IsOn(RoleItemClickKey);
        set => Switch(RoleItemClickKey, value);
    }

    public bool PlayerRoleJump
    {
        get => IsOn(RoleJumpKey);
        set => Switch(RoleJumpKey, value);
    }

    public int alreadyDispalydRedpoint_Setting
    {
        get => Preferences.GetInt(SettingRedpointKey);
        set => Preferences.SetInt(SettingRedpointKey, value);
    }

    public string LastPlayedVideoName => Preferences.GetString(LastVideoKey);

    public void SetAutoReleaseSkill(bool value) => Skill_autoRelease = value;

    public void SetMain_view_role_item_click() => Main_view_role_item_click = true;

    public void SetVideoPlayed(string name) => Preferences.SetString(LastVideoKey, name);

    /// <summary>
    /// Just the last name is kept, so this turns false again once another video has been noted.
    /// </summary>
    public bool GetVideoIsPlayed() => LastPlayedVideoName == GameConstants.VideoName_StartGame;

    /// <summary>A device preference that every account has its own copy of.</summary>
    public int GetPlayerPrefsInt(string? key, int defaultValue = 0) => Preferences.GetInt(PerUser(key), defaultValue);

    public void SetPlayerPrefsInt(string? key, int value) => Preferences.SetInt(PerUser(key), value);

    public void Save()
    {
        SettingProxy.GetInstance().SaveData();
        Preferences.Save();
    }

    /// <summary>
    /// Only a stored 1 is on; any other number reads as off.
    /// </summary>
    private static bool IsOn(string key) => Preferences.GetInt(key) == 1;

    private static void Switch(string key, bool on) => Preferences.SetInt(key, on ? 1 : 0);

    /// <summary>
    /// For a logged-in user 42 the key "a" becomes "42_a"; logged out it stays "a", so a value
    /// written before login is not found after it.
    /// </summary>
    private static string PerUser(string? key) => AccountSDKProxy.GetInstance().IsLogin() ? $"{User.UserID}_{key}" : key ?? "";
}
