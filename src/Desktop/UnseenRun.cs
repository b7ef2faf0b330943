/*
 * Play prepares the folder, host and session, and Run starts the game, waits until it is ready,
 * plays the steps and then the time after them. A failed run still gets its picture. The exit code
 * is 0 only if Run came to its end and the host holds no exceptions.
 */
namespace Desktop;

/// <summary>Plays without a window, for pictures, scripted steps and soak runs.</summary>
internal static class UnseenRun
{
    public static int Play(CommandLine options)
    {
        if (options.DataFolder is { } folder && !DataFolder.TryMake(folder))
        {
            throw new UsageException($"{folder} cannot be written; choose another folder with --data.");
        }

        // Declared first, so it is disposed last: the folder stays locked until the session's
        // server and the host are gone.
        using var alone = options.DataFolder is { } taken ? DataFolderLock.Take(taken) : null;
        using var host = new HeadlessHost(options.DataFolder, new ManualClock(DateTimeOffset.UtcNow));
        using var session = new Session(options);
        if (options.Size is var (width, height))
        {
            Screen.Resize(width, height);
        }

        // A UsageException passes through Try, and then no picture is saved.
        var succeeded = Try(() => Run(host, session, options));
        if (options.Capture is not null)
        {
            SavePicture(options.Capture);
        }

        Stage.Quit();
        return succeeded && !host.Exceptions.Any() ? 0 : 1;
    }

    public static void SavePicture(string file)
    {
        try
        {
            Photo.Take().Save(file);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            throw new UsageException($"{file} cannot be written; choose another place for the picture.");
        }
    }

    private static void Run(HeadlessHost host, Session session, CommandLine options)
    {
        session.Start();
        host.Step();
        if (!host.RunUntil(() => session.IsReady))
        {
            throw new InvalidOperationException($"The main level was not reached; the state is {GameControl.GetCurrentStateId()}.");
        }

        new StepPlayer(host, session).Play(options.Steps ?? "");
        // Goes in pieces of at most a second: 2.5 advances 1, 1 and 0.5, and a soak takes a
        // picture after each, which it does not save.
        for (var left = options.After ?? 1; left > 0; left--)
        {
            host.Advance(Math.Min(left, 1));
            if (options.Soaks)
            {
                Photo.Take();
            }
        }
    }

    // The picture is taken even so, because it shows why a step failed.
    private static bool Try(Action run)
    {
        try
        {
            run();
            return true;
        }
        catch (InvalidOperationException exception)
        {
            Console.Error.WriteLine(exception.Message);
            return false;
        }
    }
}
