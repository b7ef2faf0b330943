using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The machine's loudspeakers, which pull their samples from a <see cref="SpeakerOutput"/> on a thread of their own.</summary>
internal sealed unsafe class SoundDevice : IDisposable
{
    private const uint AudioSystem = 0x10;
    private const ushort FloatSamples = 0x8120;
    private const ushort BlockFrames = 1024;

    private readonly GCHandle<SpeakerOutput> _output;
    private readonly Task<uint> _opening;

    /// <summary>Call once the window is open. A sound server may be slow to answer, so nobody waits for it.</summary>
    public SoundDevice(SpeakerOutput output)
    {
        _output = new GCHandle<SpeakerOutput>(output);
        _opening = Task.Run(Open);
    }

    public void Dispose()
    {
        if (_opening.Result != 0)
        {
            Sdl.SDL_CloseAudioDevice(_opening.Result);
        }

        _output.Dispose();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint output, Vector2* frames, int bytes) =>
        GCHandle<SpeakerOutput>.FromIntPtr(output).Target.Render(new Span<Vector2>(frames, bytes / sizeof(Vector2)));

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore()
    {
    }

    // Without a sound card that library prints a page of complaints, where our one line says it all.
    private static void QuietenAlsa()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libasound.so.2", out var library)
            && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out var setHandler))
        {
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)setHandler)(&Ignore);
        }
    }

    private uint Open()
    {
        QuietenAlsa();
        var wanted = new Sdl.AudioFormat
        {
            Rate = SoundCodec.Rate,
            SampleType = FloatSamples,
            Channels = 2,
            BlockFrames = BlockFrames,
            Fill = &Fill,
            Data = GCHandle<SpeakerOutput>.ToIntPtr(_output),
        };
        var device = Sdl.SDL_InitSubSystem(AudioSystem) == 0 ? Sdl.SDL_OpenAudioDevice(0, 0, &wanted, null, 0) : 0;
        if (device == 0)
        {
            Log.Warning("No sound device was found; the game stays silent.");
            _output.Target.Disconnect();
            return 0;
        }

        Sdl.SDL_PauseAudioDevice(device, 0);
        return device;
    }
}
