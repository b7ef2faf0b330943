using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Plays in a window.</summary>
internal static class WindowRun
{
    private const string Title = "Tremor Town";

    // About twenty seconds.
    private const int Attempts = 10;

    public static int Play(CommandLine options)
    {
        try
        {
            return PlayAlone(options);
        }
        catch (UsageException exception)
        {
            WindowHost.Tell(Title, exception.Message);
            throw;
        }
    }

    private static int PlayAlone(CommandLine options)
    {
        var wanted = options.DataFolder ?? DefaultFolder();
        var folder = UsableFolder(wanted);
        using var alone = TakeUnlessOpen(folder);
        if (alone is null)
        {
            return 0;
        }

        using var doorbell = new Doorbell(folder, RaiseWindow);
        using var session = new Session(options) { ReplacedFolder = folder == wanted ? null : wanted };
        using var timing = options.ReportsTiming ? new TimingReport() : null;
#if DEBUG
        ViewFiles.WatchSources();
#endif
        var window = new WindowOptions(Title, folder, "hero-rumbo/head", options.Size)
        {
            Backdrop = Session.Plum,
            Opened = options.EndsAtFirstFrame ? () => Console.WriteLine("The first frame is shown.") : null,
            Started = options.EndsAtFirstFrame ? ReportAndQuit : () => HeadStart.Begin(folder),
            FrameShown = timing is null ? null : timing.Add,
        };
        if (!WindowHost.Run(window, session.Start))
        {
            return 1;
        }

        SaveAtLast(alone);
        return 0;
    }

    // Null if a game with this save is open, which then comes to the front. One that is closing may take its time to save.
    private static IDisposable? TakeUnlessOpen(string folder)
    {
        for (var attempt = 0; attempt < Attempts; attempt++)
        {
            if (DataFolderLock.TryTake(folder) is { } alone)
            {
                return alone;
            }

            if (Doorbell.Ring(folder))
            {
                return null;
            }
        }

        throw DataFolderLock.Refusal(folder);
    }

    private static async Task RaiseWindow(CancellationToken end)
    {
        WindowHost.RaiseRequested = true;
        while (WindowHost.RaiseRequested)
        {
            await Task.Delay(10, end);
        }
    }

    // A logout may come while the player is being asked for room on the disk.
    private static void SaveAtLast(IDisposable alone)
    {
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, LetGo);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, LetGo);
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, LetGo);
        DataFolderNotices.OnEnded(WindowHost.Tell);

        // The little window is a process of its own, which would keep the folder.
        void LetGo(PosixSignalContext signal)
        {
            Preferences.Flush();
            alone.Dispose();
        }
    }

    private static void ReportAndQuit()
    {
        Console.WriteLine("The first picture is shown.");
        Stage.QuitRequested = true;
    }

    private static string DefaultFolder() => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "TremorTown");

    private static string UsableFolder(string folder)
    {
        if (DataFolder.TryMake(folder))
        {
            return folder;
        }

        var spare = Directory.CreateTempSubdirectory("tremor-town-").FullName;
        Log.Warning($"{folder} cannot be written, so this game starts afresh and is saved in {spare}; --data chooses another folder.");
        return spare;
    }
}
