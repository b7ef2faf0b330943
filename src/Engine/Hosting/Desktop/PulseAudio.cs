using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The sound server of many Linux desktops.</summary>
internal static partial class PulseAudio
{
    private const string Library = "libpulse-simple.so.0";
    private const int Playback = 1;
    private const int NoSuchEntity = 5;
    private const int TimedOut = 8;

    private static readonly Format Plain = new(SampleType: 3, SoundCodec.Rate, Channels: 2);

    /// <summary>
    /// Whether it runs but has nothing to play on, not even a dummy. SDL crashes when it starts its sound system then, or waits in vain.
    /// </summary>
    public static bool IsWithoutOutput()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad(Library, out _))
        {
            return false;
        }

        var stream = pa_simple_new(0, AppDomain.CurrentDomain.FriendlyName, Playback, 0, "Test", Plain, 0, 0, out var error);
        if (stream != 0)
        {
            pa_simple_free(stream);
        }

        return stream == 0 && error is NoSuchEntity or TimedOut;
    }

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint pa_simple_new(
        nint server, string name, int direction, nint device, string stream, in Format format, nint channels, nint buffer, out int error);

    [LibraryImport(Library)]
    private static partial void pa_simple_free(nint stream);

    private readonly record struct Format(int SampleType, int Rate, byte Channels);
}
