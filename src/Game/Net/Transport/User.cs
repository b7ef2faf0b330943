namespace Game.Net;

/// <summary>The two identities that requests carry.</summary>
public static class User
{
    private const string DeviceIdKey = "GAME_DEVICE_ID";

    /// <summary>The game user id; empty while nobody is logged in.</summary>
    public static string UserID => AccountSDKProxy.GetInstance().GetUserID();

    /// <summary>False already while the notice of a logout is still showing, when polls must stop.</summary>
    public static bool IsLoggedIn => AccountSDKProxy.GetInstance().GetGameUserInfo() is { userId.Length: > 0 };

    /// <summary>A random id that this installation keeps for good.</summary>
    public static string DeviceID
    {
        get
        {
            if (!Preferences.HasKey(DeviceIdKey))
            {
                Preferences.SetString(DeviceIdKey, Guid.NewGuid().ToString());
                Preferences.Save();
            }

            return Preferences.GetString(DeviceIdKey);
        }
    }
}
