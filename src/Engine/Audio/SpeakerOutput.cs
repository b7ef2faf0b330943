namespace Engine.Audio;

/// <summary>Adds up what a sound device plays. Effects stay in memory; music is read in the background each time it starts.</summary>
internal sealed class SpeakerOutput : IAudioOutput
{
    private readonly Lock _gate = new();
    private readonly Dictionary<(string Name, int Variation), Task<byte[]?>> _effects = [];
    private readonly List<SpeakerChannel> _channels = [];
    private readonly Limiter _limiter = new();

    public IAudioChannel Open(SoundClip clip, int variation, bool loop, float speed)
    {
        var sound = clip.IsMusic ? LoadInBackground(clip, variation) : EffectOf(clip, variation);
        lock (_gate)
        {
            var channel = _channels.Find(static channel => channel.IsFree);
            if (channel == null)
            {
                _channels.Add(channel = new SpeakerChannel(_gate));
            }

            channel.Open(sound, loop, speed);
            return channel;
        }
    }

    /// <summary>Fills the next frames; the device calls it on its own thread.</summary>
    public void Render(Span<Vector2> frames)
    {
        frames.Clear();
        lock (_gate)
        {
            foreach (var channel in _channels)
            {
                channel.AddTo(frames);
            }
        }

        _limiter.Apply(frames);
    }

    private static Task<byte[]?> LoadInBackground(SoundClip clip, int variation) => Background.Run(() => Load(clip, variation));

    private static byte[]? Load(SoundClip clip, int variation)
    {
        try
        {
            var packed = File.ReadAllBytes(GameContent.PathOf(SoundClip.FileOf(clip.Name, variation)));
            return SoundCodec.IsWhole(packed) ? packed : throw new IOException("Its file is damaged.");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.ErrorOnce($"The sound {clip.Name} cannot be played. {e.Message}");
            return null;
        }
    }

    // An effect is some tens of kilobytes, and a click must not sound a frame late.
    private Task<byte[]?> EffectOf(SoundClip clip, int variation)
    {
        if (!_effects.TryGetValue((clip.Name, variation), out var sound))
        {
            _effects[(clip.Name, variation)] = sound = Task.FromResult(Load(clip, variation));
        }

        return sound;
    }
}
