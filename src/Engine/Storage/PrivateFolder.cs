namespace Engine;

/// <summary>Folders that no other user of the computer can look into.</summary>
public static class PrivateFolder
{
    private const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;

    /// <summary>Makes the folder, or closes an existing one to the others.</summary>
    public static void Create(string path)
    {
        Directory.CreateDirectory(path);

        // On Windows it lies in the user's profile, which is private already.
        if (OperatingSystem.IsWindows())
        {
            return;
        }

        try
        {
            // One in which everybody may write, such as /tmp, is not the game's own.
            if (!File.GetUnixFileMode(path).HasFlag(UnixFileMode.OtherWrite))
            {
                File.SetUnixFileMode(path, OwnerOnly);
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Other users of this computer may be able to read {path}: {error.Message}");
        }
    }
}
