namespace Economy;

/// <summary>Copies of a player's data folder by the streets won so far. The time of a copy's folder is the game's time.</summary>
public sealed class KeptSaves(string folder)
{
    // A street that nobody watches is saved every five seconds.
    private const double SecondsToSave = 6;

    public IReadOnlyList<string> All => Directory.Exists(folder) ? [.. Directory.EnumerateDirectories(folder).Order()] : [];

    public static int StreetOf(string save) => int.Parse(Path.GetFileName(save));

    /// <summary>A host with a copy of the save, on the first later day on which every mode is open.</summary>
    public static HeadlessHost Open(string save)
    {
        var left = Directory.GetLastWriteTimeUtc(save);
        var tuesday = left.Date.AddDays(((int)DayOfWeek.Tuesday - (int)left.DayOfWeek + 7) % 7 + 0.5);
        var host = new HeadlessHost(clock: new ManualClock(new DateTimeOffset(tuesday, TimeSpan.Zero)));
        Copy(save, host.DataFolder);
        return host;
    }

    public void Keep(HeadlessHost host, int street)
    {
        host.Advance(SecondsToSave);
        Preferences.Flush();
        var save = Path.Combine(folder, $"{street:000}");
        Copy(host.DataFolder, save);
        Directory.SetLastWriteTimeUtc(save, host.Clock.GetUtcNow().UtcDateTime);
    }

    private static void Copy(string from, string to)
    {
        foreach (var file in Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories).Where(file => !file.EndsWith(".tmp")))
        {
            var copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy, overwrite: true);
        }
    }
}
