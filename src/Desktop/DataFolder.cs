namespace Desktop;

/// <summary>The folder with the save.</summary>
internal static class DataFolder
{
    /// <summary>Makes the folder unless it is there; false if nothing can be written into it.</summary>
    public static bool TryMake(string folder)
    {
        try
        {
            PrivateFolder.Create(folder);
            File.Create(Path.Combine(folder, Path.GetRandomFileName()), 1, FileOptions.DeleteOnClose).Dispose();
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }
}
