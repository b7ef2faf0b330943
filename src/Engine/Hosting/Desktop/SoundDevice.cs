using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The machine's loudspeakers, which pull their samples from a <see cref="SpeakerOutput"/> on a thread of their own.</summary>
internal sealed unsafe class SoundDevice : IDisposable
{
    private const uint AudioSystem = 0x10;
    private const ushort FloatSamples = 0x8120;
    private const int Stopped = 0;

    // 46 ms: shorter blocks leave gaps when other programs are busy, and longer ones let a click sound late.
    private const ushort BlockFrames = 2048;

    private static readonly TimeSpan BlockLength = TimeSpan.FromSeconds((double)BlockFrames / SoundCodec.Rate);
    private static readonly TimeSpan Interval = TimeSpan.FromSeconds(3);
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(1);

    private readonly GCHandle<SpeakerOutput> _output;
    private readonly ManualResetEventSlim _closing = new();
    private readonly Thread _keeper;

    /// <summary>Call once the window is open. A sound server may be slow to answer, so nobody waits for it.</summary>
    public SoundDevice(SpeakerOutput output)
    {
        _output = new GCHandle<SpeakerOutput>(output);
        _keeper = new Thread(KeepOpen) { IsBackground = true, Name = nameof(SoundDevice) };
        _keeper.Start();
    }

    /// <summary>Whether it is still busy after its end, because the sound server does not answer.</summary>
    public bool Hangs => _keeper.IsAlive;

    /// <summary>Waits a moment for whatever is under way, since the library cannot be shut down meanwhile.</summary>
    public void Dispose()
    {
        _closing.Set();
        if (_keeper.Join(Patience))
        {
            _closing.Dispose();
            _output.Dispose();
        }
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

    // Headphones may come later, or go and come back. All calls are made on this one thread.
    private void KeepOpen()
    {
        QuietenAlsa();
        while (!_closing.IsSet)
        {
            if (!PlayWhileThereIsADevice())
            {
                Log.WarningOnce("There is no sound device; the game is silent until one comes.");
                PlayUnheard();
            }
        }
    }

    // Every attempt starts the library's system anew, which also finds a sound server that has been restarted.
    private bool PlayWhileThereIsADevice()
    {
        if (IsServerWithoutOutput() || Sdl.SDL_InitSubSystem(AudioSystem) != 0)
        {
            return false;
        }

        var device = Open();
        while (device != 0 && !_closing.Wait(Interval) && Sdl.SDL_GetAudioDeviceStatus(device) != Stopped)
        {
        }

        Sdl.SDL_CloseAudioDevice(device);
        Sdl.SDL_QuitSubSystem(AudioSystem);
        return device != 0;
    }

    // A server that is not wholly set up takes half a minute to say no, and nobody waits for that at closing.
    private bool IsServerWithoutOutput()
    {
        var answer = Task.Run(PulseAudio.IsWithoutOutput);
        while (!answer.Wait(BlockLength))
        {
            if (_closing.IsSet)
            {
                return true;
            }
        }

        return answer.Result;
    }

    private uint Open()
    {
        var wanted = new Sdl.AudioFormat
        {
            Rate = SoundCodec.Rate,
            SampleType = FloatSamples,
            Channels = 2,
            BlockFrames = BlockFrames,
            Fill = &Fill,
            Data = GCHandle<SpeakerOutput>.ToIntPtr(_output),
        };
        var device = Sdl.SDL_OpenAudioDevice(0, 0, &wanted, null, 0);
        Sdl.SDL_PauseAudioDevice(device, 0);
        return device;
    }

    // Sounds run on until the next attempt, so that a device finds the music where it would be.
    private void PlayUnheard()
    {
        Span<Vector2> block = stackalloc Vector2[BlockFrames];
        var start = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(start) < Interval && !_closing.Wait(BlockLength))
        {
            _output.Target.Render(block);
        }
    }
}
