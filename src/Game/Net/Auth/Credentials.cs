namespace ZubrTool;

/// <summary>The protected store: a folder that only the player's own user account can open.</summary>
public sealed class Credentials : CSingleton<Credentials>, IDisposable
{
    private readonly PreferenceStore _store = new(Path.Combine(Device.Current.DataFolder, "credentials"));

    /// <summary>The stored value; one that an older build left in the plain preferences moves here.</summary>
    public string? Get(string key)
    {
        if (Preferences.HasKey(key))
        {
            Set(key, _store.Get(key) ?? Preferences.GetString(key));
        }

        return _store.Get(key);
    }

    /// <summary>Stores a value, or removes it for null. One that merely cannot be read at the moment is never replaced.</summary>
    public void Set(string key, string? value)
    {
        if (value != null && _store.IsUnreadable(key))
        {
            return;
        }

        CreatePrivateFolder();
        _store.Set(key, value);
        _store.Save();
        if (Preferences.HasKey(key))
        {
            Preferences.DeleteKey(key);
            Preferences.Save();
        }
    }

    public void Dispose() => _store.Flush();

    private void CreatePrivateFolder()
    {
        try
        {
            PrivateFolder.Create(_store.Folder);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.WarningOnce($"The login cannot be remembered in {_store.Folder}: {error.Message}");
        }
    }
}
