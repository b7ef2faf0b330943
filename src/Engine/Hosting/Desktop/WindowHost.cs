using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Runs the stage in a desktop window until it is closed, the game asks to quit, or the process is told to end.</summary>
public static class WindowHost
{
    private static readonly TimeSpan QuitPatience = TimeSpan.FromSeconds(2);
    private static long _firstSignal;
    private static volatile bool _isDesktopEnding;

    /// <summary>Set from any thread to bring the window before all others. It stays set if the window is about to close.</summary>
    public static bool RaiseRequested { get; set; }

    /// <summary>Calls <paramref name="start"/> while the window opens, and returns false if no window could be opened.</summary>
    public static bool Run(WindowOptions options, Action start)
    {
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, RequestQuit);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, RequestQuit);
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, RequestQuit);
        var speakers = new SpeakerOutput();
        Device.Current = new DesktopDevice(options.DataFolder, speakers);
        Task.Run(Fonts.WarmUp);

        // Opening a window is mostly waiting for the driver. The stage belongs to this worker until the window asks for it.
        var starting = Task.Run(() =>
        {
            Guard.Run(start);
            Stage.Step(0);
        });
        WindowLoop? window = null;
        try
        {
            NativeHeap.Tune();
            Sdl.Prepare(options.Title);
            window = new WindowLoop(options, speakers, starting);
            window.Run();
            return true;
        }
        catch (Exception exception) when (window is not { IsOpen: true })
        {
            Log.Error($"No window could be opened; a display and OpenGL are needed. {exception.GetBaseException().Message}");
            return false;
        }
        finally
        {
            starting.Wait();
            window?.Close();
        }
    }

    /// <summary>
    /// Says something to a player who has no console, in a little window that waits to be closed. Nobody would do so at a logout.
    /// </summary>
    public static void Tell(string title, string message)
    {
        if (!_isDesktopEnding)
        {
            _ = Sdl.SDL_ShowSimpleMessageBox(0, title, message, 0);
        }
    }

    private static void RequestQuit(PosixSignalContext signal)
    {
        // Signals often come in pairs, as when a terminal closes; only a later one ends a process that hangs.
        Interlocked.CompareExchange(ref _firstSignal, Stopwatch.GetTimestamp(), 0);
        signal.Cancel = Stopwatch.GetElapsedTime(_firstSignal) < QuitPatience;
        _isDesktopEnding |= signal.Signal != PosixSignal.SIGINT;
        Stage.QuitRequested = true;
    }
}
