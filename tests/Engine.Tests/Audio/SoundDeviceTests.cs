/*
 * Checks how a SoundDevice copes when its output is missing, disappears or stops taking sound, and
 * how a PulseAudio server without an output is recognised. The tests steer SDL through environment
 * variables, which hold for the whole process, so each test sets those it needs before it starts.
 * Where the platform or the server is lacking, a test returns early and passes.
 */
using System.Diagnostics;
using System.IO.Pipes;

namespace Engine.Tests;

/// <summary>The library can play into a file or a pipe, which stand for loudspeakers here.</summary>
public sealed class SoundDeviceTests
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    [Fact]
    public async Task ADeviceMayComeLate_AndGoAndComeBack()
    {
        if (OperatingSystem.IsWindows())
        {
            return;
        }

        var headphones = new FileInfo(Path.GetTempFileName());
        Use("SDL_AUDIODRIVER", "disk");
        Use("SDL_DISKAUDIOFILE", "/missing/device");
        using var device = new SoundDevice(new SpeakerOutput());
        using var speakers = new AnonymousPipeServerStream(PipeDirection.In);
        // Gives the device time to fail on the missing path before a working one is offered.
        Thread.Sleep(500);
        Use("SDL_DISKAUDIOFILE", $"/dev/fd/{speakers.GetClientHandleAsString()}");
        // A byte in the pipe proves that the device tried again by itself and opened it.
        Assert.Equal(1, await speakers.ReadAsync(new byte[1]).AsTask().WaitAsync(Patience));

        // The new path must be set before the pipe closes, so that the device finds it when it
        // looks for another output.
        Use("SDL_DISKAUDIOFILE", headphones.FullName);
        speakers.Dispose();
        // A FileInfo remembers the length it has read, so each look needs a new one.
        Assert.True(SpinWait.SpinUntil(() => new FileInfo(headphones.FullName).Length > 0, Patience));
        headphones.Delete();
    }

    [Fact]
    public async Task ADeviceThatTakesNothingMoreHoldsUpNoEnd()
    {
        if (OperatingSystem.IsWindows())
        {
            return;
        }

        using var speakers = new AnonymousPipeServerStream(PipeDirection.In);
        Use("SDL_AUDIODRIVER", "disk");
        Use("SDL_DISKAUDIOFILE", $"/dev/fd/{speakers.GetClientHandleAsString()}");
        var device = new SoundDevice(new SpeakerOutput());
        Assert.Equal(1, await speakers.ReadAsync(new byte[1]).AsTask().WaitAsync(Patience));
        // Nobody reads any more, so the pipe fills up and the device's write blocks.
        Thread.Sleep(1000);

        // Runs on another thread so that a Dispose that blocks fails by timeout and does not hang
        // the test run.
        await Task.Run(device.Dispose).WaitAsync(Patience);
        Assert.True(device.Hangs);
        speakers.Dispose();
        // Closing the reading end makes the blocked write fail, which lets the device finish.
        Assert.True(SpinWait.SpinUntil(() => !device.Hangs, Patience));
    }

    [Fact]
    public void ASoundServerWithNothingToPlayOnIsFoundOut()
    {
        if (!File.Exists("/usr/bin/pulseaudio"))
        {
            return;
        }

        var folder = Directory.CreateTempSubdirectory("pulse-").FullName;
        var socket = Path.Combine(folder, "socket");
        var door = $"module-native-protocol-unix auth-anonymous=1 socket={socket}";
        // The server loads only the module for its socket, so it has nothing to play on, and its
        // home lies in the temporary folder, apart from the user's own server.
        using var server = Process.Start(new ProcessStartInfo(
            "/usr/bin/pulseaudio", ["-n", "--exit-idle-time=-1", "--use-pid-file=no", "-L", door])
        {
            Environment = { ["HOME"] = folder, ["XDG_RUNTIME_DIR"] = folder },
        })!;
        try
        {
            Use("PULSE_SERVER", $"unix:{socket}");
            // The server needs a moment before it answers, so the question is repeated.
            Assert.True(SpinWait.SpinUntil(PulseAudio.IsWithoutOutput, Patience));
        }
        finally
        {
            server.Kill();
            server.WaitForExit();
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>
    /// On Unix, .NET keeps its own copy of the environment that native code does not see, so the
    /// variable is set through SDL. The last argument replaces an existing value.
    /// </summary>
    private static void Use(string name, string value) => _ = Sdl.SDL_setenv(name, value, 1);
}
