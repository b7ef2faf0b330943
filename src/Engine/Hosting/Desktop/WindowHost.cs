using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Runs the stage in a desktop window until it is closed, the game asks to quit, or the process is told to end.</summary>
public static class WindowHost
{
    /// <summary>Calls <paramref name="start"/> before the first frame, and returns false if no window could be opened.</summary>
    public static bool Run(WindowOptions options, Action start)
    {
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, RequestQuit);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, RequestQuit);
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, RequestQuit);
        var speakers = new SpeakerOutput();
        Device.Current = new DesktopDevice(options.DataFolder, speakers);
        Task.Run(Fonts.WarmUp);
        try
        {
            Sdl.ChooseVideoDriver();
            using var window = new WindowLoop(options, speakers, start);
            window.Run();
            return true;
        }
        catch (Exception exception) when (Time.FrameCount == 0)
        {
            Log.Error($"No window could be opened; a display and OpenGL are needed. {exception.GetBaseException().Message}");
            return false;
        }
    }

    private static void RequestQuit(PosixSignalContext signal)
    {
        // A second signal ends a process that hangs.
        signal.Cancel = !Stage.QuitRequested;
        Stage.QuitRequested = true;
    }
}
