namespace Desktop;

/// <summary>Keeps a second game out of a data folder, where the two would write over each other's saves.</summary>
internal static class DataFolderLock
{
    // Long enough for a game that is just closing.
    private const int Attempts = 10;
    private const int MillisecondsBetween = 100;

    public static IDisposable Take(string folder) => TryTake(folder) ?? throw Refusal(folder);

    public static UsageException Refusal(string folder) =>
        new($"Tremor Town is already running with the save in {folder}; --data chooses another folder.");

    /// <summary>Null if another game has the folder. The system lets go of the lock however the process ends.</summary>
    public static IDisposable? TryTake(string folder)
    {
        var path = Path.Combine(folder, "running.lock");
        for (var attempt = 0; attempt < Attempts; attempt++)
        {
            try
            {
                return new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
            }
            catch (IOException)
            {
                Thread.Sleep(MillisecondsBetween);
            }
            catch (UnauthorizedAccessException)
            {
                throw new UsageException($"{path} cannot be opened; give yourself the right to read and write it, or delete it.");
            }
        }

        return null;
    }
}
