/*
 * Turns the process into a measured window when an environment variable asks for it, either a
 * blank one or one that plays through the game's views. The blank window is driven by its draw
 * callback and the game by the Play routine, but both bracket a stretch with Begin and End. These
 * share the static frame list, processor time and start time, so only one stretch can be measured
 * at once. Each End writes one line to the console.
 */
using System.Collections;
using System.Diagnostics;
using System.Globalization;
using Desktop;

namespace Bench;

/// <summary>A window in a process of its own, empty or with the game in it, that prints what each stretch of its life cost.</summary>
internal static class GameWindow
{
    public const string Variable = "BENCH_GAME_WINDOW";
    public const string Report = "window: ";
    public const string Empty = "empty";
    public const string Street = "street";
    public const string Sleep = "sleep";
    public const string Tour = "tour";

    private const int FrameRate = 30;
    private const int FramesOpen = 6;
    private const int FramesClosed = 3;
    private const float Settling = 10;
    private const float Watched = 20;
    private const float Forgetting = 90;
    private const double Megabyte = 1 << 20;

    private static readonly Process Self = Process.GetCurrentProcess();
    private static readonly List<TimeSpan> Frames = [];
    private static TimeSpan _busy;
    private static long _since;

    /// <summary>Whether this process is such a window, which has then been closed.</summary>
    public static bool WasOpened()
    {
        // Besides switching the mode on, the value is either the word for the blank window or the
        // folder handed to the game's window.
        if (Environment.GetEnvironmentVariable(Variable) is not { } folder)
        {
            return false;
        }

        if (folder == Empty)
        {
            Sdl.ChooseVideoDriver();
            using var window = new EmptyWindow(WatchEmpty);
            window.Run();
            return true;
        }

        IDisposable? server = null;
        WindowHost.Run(new WindowOptions("Bench", folder, Size: (540, 960)) { FrameShown = cost => Frames.Add(cost.Total) }, () =>
        {
            server = LocalServer.Start();
            GameRoot.Launch();
            Routine.Start(Play());
        });
        // The server starts inside the callback, so it is still null if that was never reached.
        server?.Dispose();
        return true;
    }

    private static void WatchEmpty(EmptyWindow window)
    {
        // With the fixed step off, the sleep below sets the pace of the frames.
        window.IsFixedTimeStep = false;
        Thread.Sleep(TimeSpan.FromSeconds(1.0 / FrameRate));
        // Only the number of frames matters here, so the blank window reports no late ones.
        Frames.Add(TimeSpan.Zero);
        // The first 300 frames settle the window; Begin then empties the list and 600 more are
        // measured. Without the check on the start time, the measurement would begin anew at every
        // 300th frame and never end.
        if (_since == 0 && Frames.Count == Settling * FrameRate)
        {
            Begin();
        }
        else if (Frames.Count == Watched * FrameRate)
        {
            End(Empty);
            window.Exit();
        }
    }

    private static IEnumerator Play()
    {
        yield return QuickStart.Begin();
        yield return Watch(Street);
        UIManager.GetInstance().Open<UISleepView>();
        yield return Watch(Sleep);
        UIManager.GetInstance().Close<UISleepView>();
        // The sleep view is left out, having been opened and measured above.
        foreach (var name in new UIViewDefine().Names.Where(name => name != nameof(UISleepView)))
        {
            Guard.Run(UIManager.GetInstance().OpenSample, name, name);
            yield return Pass(FramesOpen);
            UIManager.GetInstance().Close(name);
            UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
            yield return Pass(FramesClosed);
        }

        // Whoever opens the last view again at once should not wait for it, so pictures are kept for a minute.
        yield return Wait.Seconds(Forgetting);
        yield return Watch(Tour);
        Stage.QuitRequested = true;
    }

    private static IEnumerator Pass(int frames)
    {
        while (frames-- > 0)
        {
            yield return null;
        }
    }

    private static IEnumerator Watch(string what)
    {
        yield return Wait.Seconds(Settling);
        Begin();
        yield return Wait.Seconds(Watched);
        End(what);
    }

    private static void Begin()
    {
        // Process figures are cached until refreshed, so without this the processor time would be
        // stale.
        Self.Refresh();
        (_since, _busy) = (Stopwatch.GetTimestamp(), Self.TotalProcessorTime);
        Frames.Clear();
    }

    private static void End(string what)
    {
        Self.Refresh();
        // Processor time over elapsed time: 3 seconds of work in 20 gives 0.15, and several busy
        // threads can push it above 1.
        var share = (Self.TotalProcessorTime - _busy) / Stopwatch.GetElapsedTime(_since);
        var late = Frames.Count(frame => frame.TotalSeconds > 1.0 / FrameRate) / (double)Frames.Count;
        // The invariant culture keeps the decimal point whatever the machine's language, as in
        // "street 0.1500 0.0200 310": processor share, share of late frames, megabytes.
        FormattableString line = $"{Report}{what} {share:0.0000} {late:0.0000} {Self.WorkingSet64 / Megabyte:0}";
        Console.WriteLine(line.ToString(CultureInfo.InvariantCulture));
    }
}
