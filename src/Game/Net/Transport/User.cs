/// <summary>The two identities that requests carry.</summary>
public static class User
{
    private const string DeviceIdKey = "GAME_DEVICE_ID";

    /// <summary>The game user id; empty while nobody is logged in.</summary>
    public static string UserID => AccountSDKProxy.GetInstance().GetUserID();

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
