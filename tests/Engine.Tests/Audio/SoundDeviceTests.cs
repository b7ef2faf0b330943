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
        Thread.Sleep(500);
        Use("SDL_DISKAUDIOFILE", $"/dev/fd/{speakers.GetClientHandleAsString()}");
        Assert.Equal(1, await speakers.ReadAsync(new byte[1]).AsTask().WaitAsync(Patience));

        Use("SDL_DISKAUDIOFILE", headphones.FullName);
        speakers.Dispose();
        Assert.True(SpinWait.SpinUntil(() => new FileInfo(headphones.FullName).Length > 0, Patience));
        headphones.Delete();
    }

    private static void Use(string name, string value) => _ = Sdl.SDL_setenv(name, value, 1);
}
