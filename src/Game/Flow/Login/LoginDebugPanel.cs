/*
 * Fills three dropdowns and an account field from stored preferences, and writes each dropdown
 * choice back as soon as it is made. OnBuilt must have bound the parts before Refresh can fill
 * them. The typed account id takes another path: it is stored only when TakeUserId reads it, which
 * the login screen does for a guest login in a debug build.
 */
namespace Game.Flow;

/// <summary>Lets a developer choose servers, configuration tag and account.</summary>
public sealed class LoginDebugPanel : Column
{
    private const string UserIdKey = "DebugUserID";
    private const string Default = "Default";

    private LoginDebugPanelComponents _parts = null!;

    private static string ConfigKey => AppContext.BaseDirectory + "Config";

    /// <summary>The typed account id, remembered for the next start; empty for the device's own account.</summary>
    public string TakeUserId()
    {
        Preferences.SetString(UserIdKey, _parts.UserId.Value);
        return _parts.UserId.Value;
    }

    public void Refresh()
    {
        _parts.UserId.Value = Preferences.GetString(UserIdKey);
        Offer(_parts.LoginServer, "Login", [Default, "LAN", "正式服"], Preferences.GetInt(NetWorkHelper.LoginServerChoiceKey),
            index => Preferences.SetInt(NetWorkHelper.LoginServerChoiceKey, index));

        string[] servers = [.. NetWorkHelper.DebugServers.Keys];
        Offer(_parts.GameServerChoice, "Game", servers, Array.IndexOf(servers, Preferences.GetString(GameConstants.GM_QV_SERVER)),
            index => Preferences.SetString(GameConstants.GM_QV_SERVER, servers[index]));

        var packedTags = ConfigLoad.GetInstance().GetAllConfigTags();
        // Except works on sets, so "a" is listed once even if it is also a packed tag. Default
        // stays outside the sorting to keep index 0, which the callback below relies on.
        string[] tags = [Default, .. packedTags.Append("a").Except([ConfigLoad.CommonTag]).Order()];
        Offer(_parts.ConfigTag, "Config", tags, Preferences.GetInt(ConfigKey), index =>
        {
            Preferences.SetInt(ConfigKey, index);
            AccountSDKProxy.GetInstance().GM_SelectConfig = index == 0 ? "" : tags[index].ToLowerInvariant();
        });
    }

    protected override void OnBuilt() => _parts = LoginDebugPanelComponents.Bind(this);

    private static void Offer(Dropdown dropdown, string title, string[] choices, int index, Action<int> apply)
    {
        dropdown.Options = [.. choices.Select(choice => $"{title}: {choice}")];
        dropdown.SetSilently(index < choices.Length ? index : 0);
        dropdown.Changed.Set(apply);
        // Applies the shown choice at once, so that GM_SelectConfig is set even if nobody touches
        // the dropdown.
        apply(dropdown.Index);
    }
}
