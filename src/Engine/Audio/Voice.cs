namespace Engine.Audio;

/// <summary>
/// One play of a clip, from its start to the end of its fade. It keeps its own time, so it behaves alike on every output.
/// </summary>
internal sealed class Voice(IAudioOutput output, AudioSource source, SoundClip clip, int variation, float speed)
{
    private const float MusicFade = 0.6f;
    private const float EffectFade = 0.02f;
    private const float FadeAfterRest = 2;
    private const float ShortestRest = 40;
    private const float LongestRest = 70;
    private const float WidestPan = 0.4f;

    private readonly bool _loop = source.Loop;
    private IAudioChannel? _channel;
    private int _variation = variation;
    private float _position;
    private float _rest;
    private float _level = 1;
    private float _fadeIn = MusicFade;
    private float _volume;
    private float _pan;

    public SoundClip Clip => clip;

    public bool Loops => _loop;

    public float Length => clip.Seconds[_variation] / speed;

    public bool IsEnding { get; private set; }

    public bool IsAudible => !IsEnding && _volume > 0;

    public bool IsOver => IsEnding && _level == 0;

    /// <summary>Looping music of several takes plays them in turn and then leaves the street to itself for a while.</summary>
    public bool PlaysTakes => _loop && clip.IsMusic && clip.Seconds.Length > 1;

    public bool BelongsTo(AudioSource owner) => owner == source;

    public void Release() => IsEnding = true;

    public void FadeIn()
    {
        _level = IsEnding ? _level : 0;
        _fadeIn = MusicFade;
        IsEnding = false;
    }

    public void Pause() => _channel?.Pause();

    public void Close()
    {
        _channel?.Dispose();
        _channel = null;
    }

    public void Step(float seconds, float gain)
    {
        if (!IsEnding)
        {
            // Once released, the source may already be set up for its next sound.
            _volume = source.Mute ? 0 : source.Volume;
            _pan = Math.Clamp(source.Pan, -1, 1) * WidestPan;
        }

        float fade = IsEnding ? -(clip.IsMusic ? MusicFade : EffectFade) : _fadeIn;
        _level = Math.Clamp(_level + seconds / fade, 0, 1);
        if (_rest > 0)
        {
            _rest -= seconds;
            _level = 0;
            return;
        }

        _channel ??= output.Open(clip, _variation, _loop && !PlaysTakes, speed);
        if (_channel.TryPlay(_volume * _level * gain, _pan))
        {
            Advance(seconds);
        }
    }

    private void Advance(float seconds)
    {
        _position += seconds;
        if (_position < Length)
        {
            return;
        }

        if (PlaysTakes)
        {
            NextTake();
        }
        else if (!_loop)
        {
            Release();
        }
    }

    private void NextTake()
    {
        Close();
        _position = 0;
        _variation = (_variation + 1) % clip.Seconds.Length;
        if (_variation == 0)
        {
            _rest = Rng.Cosmetic.Range(ShortestRest, LongestRest);
            _fadeIn = FadeAfterRest;
        }
    }
}
