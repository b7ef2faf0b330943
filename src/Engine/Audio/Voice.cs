namespace Engine.Audio;

/// <summary>
/// One play of a Clip, from its start to the end of its fade. It keeps its own time, so it behaves alike on every output.
/// The mixer uses it again for a later play.
/// </summary>
internal sealed class Voice
{
    private const float MusicFade = 0.6f;
    private const float EffectFade = 0.02f;
    private const float FadeAfterRest = 2;
    private const float ShortestRest = 40;
    private const float LongestRest = 70;
    private const float WidestPan = 0.4f;

    private IAudioOutput _output = null!;
    private AudioSource _source = null!;
    private IAudioChannel? _channel;
    private int _variation;
    private float _speed;
    private float _rest;
    private float _level;
    private float _fadeIn;
    private float _volume;
    private float _pan;

    public SoundClip Clip { get; private set; } = null!;

    public bool Loops { get; private set; }

    public bool IsOnField { get; private set; }

    public float Position { get; private set; }

    public float Length => Clip.Seconds[_variation] / _speed;

    public bool IsEnding { get; private set; }

    public bool IsAudible => !IsEnding && _volume > 0;

    public bool IsOver => IsEnding && _level == 0;

    /// <summary>A loop of several variations plays them in turn; music then leaves the street to itself for a while.</summary>
    private bool PlaysTakes => Loops && Clip.Seconds.Length > 1;

    public void Begin(IAudioOutput output, AudioSource source, SoundClip clip, int variation, float speed)
    {
        (_output, _source, Clip, _variation, _speed, Loops) = (output, source, clip, variation, speed, source.Loop);
        IsOnField = source.IsOnField;
        (Position, _rest, _level, _fadeIn, IsEnding) = (0, 0, 1, MusicFade, false);
    }

    /// <summary>Ends the sound for good, and makes sure that its source cannot reach a later play.</summary>
    public void End()
    {
        Close();
        if (_source.Voice == this)
        {
            _source.Voice = null;
        }
    }

    public bool BelongsTo(AudioSource owner) => owner == _source;

    public void Release() => IsEnding = true;

    public void FadeIn()
    {
        _level = IsEnding ? _level : 0;
        _fadeIn = MusicFade;
        IsEnding = false;
    }

    public void Pause() => _channel?.Pause();

    public void Step(float seconds, float gain)
    {
        if (!IsEnding)
        {
            // Once released, the source may already be set up for its next sound.
            _volume = _source.Mute ? 0 : _source.Volume;
            _pan = Math.Clamp(_source.Pan, -1, 1) * WidestPan;
        }

        var fade = IsEnding ? -(Clip.IsMusic ? MusicFade : EffectFade) : _fadeIn;
        _level = Math.Clamp(_level + seconds / fade, 0, 1);
        if (_rest > 0)
        {
            _rest -= seconds;
            _level = 0;
            return;
        }

        _channel ??= _output.Open(Clip, _variation, Loops && !PlaysTakes, _speed);
        if (_channel.TryPlay(_volume * _level * gain, _pan))
        {
            Advance(seconds);
        }
    }

    private void Close()
    {
        _channel?.Dispose();
        _channel = null;
    }

    private void Advance(float seconds)
    {
        Position += seconds;
        if (Position < Length)
        {
            return;
        }

        if (PlaysTakes)
        {
            NextTake();
        }
        else if (!Loops)
        {
            Release();
        }
    }

    private void NextTake()
    {
        Close();
        Position = 0;
        _variation = (_variation + 1) % Clip.Seconds.Length;
        if (_variation == 0 && Clip.IsMusic)
        {
            _rest = Rng.Cosmetic.Range(ShortestRest, LongestRest);
            _fadeIn = FadeAfterRest;
        }
    }
}
