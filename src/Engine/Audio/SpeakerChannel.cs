/*
 * Resamples one sound and adds it to the mix. Open takes a load that may still be running;
 * TryPlay, called again and again, starts the reader once it is done and sets the wanted gain,
 * which AddTo reaches by the end of its block. Pause and Dispose just ask for silence and leave
 * the fade to AddTo. The output already holds the gate when it calls Open and AddTo.
 */
namespace Engine.Audio;

/// <summary>One sound of a <see cref="SpeakerOutput"/>: the main thread steers it, the sound thread mixes it, under one gate.</summary>
internal sealed class SpeakerChannel(Lock gate) : IAudioChannel
{
    private readonly SoundReader _reader = new();
    private Task<byte[]?>? _loading;
    private bool _loop;
    private float _speed;
    private bool _started;
    private bool _paused;
    private bool _closed = true;
    private Vector2 _wanted;
    private Vector2 _gain;
    private Vector2 _from;
    private Vector2 _to;
    private float _between;

    /// <summary>Closed and faded out, so it can take another sound.</summary>
    public bool IsFree => _closed && _gain == Vector2.Zero;

    public void Open(Task<byte[]?> loading, bool loop, float speed)
    {
        (_loading, _loop, _speed) = (loading, loop, speed);
        (_started, _paused, _closed) = (false, false, false);
        (_from, _to, _between) = (Vector2.Zero, Vector2.Zero, 0);
    }

    public bool TryPlay(float volume, float pan)
    {
        if (_loading is { IsCompleted: false })
        {
            return false;
        }

        lock (gate)
        {
            // A pan of 0.4 gives 0.6 left and 1 right: one ear is turned down, the other is not
            // raised.
            _wanted = Math.Clamp(volume, 0, 1) * new Vector2(Math.Min(1, 1 - pan), Math.Min(1, 1 + pan));
            _paused = false;
            if (_loading?.Result is { } packed)
            {
                _reader.Start(packed, _loop);
                // A sound stored at 22050 halves the speed, so one of its frames spans two of the
                // output.
                _speed *= (float)SoundCodec.RateOf(packed) / SoundCodec.Rate;
                (_loading, _started, _gain) = (null, true, _wanted);
            }
        }

        // Also true when loading gave null, so the caller's clock runs on in silence.
        return true;
    }

    public void Pause()
    {
        lock (gate)
        {
            (_paused, _wanted) = (true, Vector2.Zero);
        }
    }

    public void Dispose()
    {
        lock (gate)
        {
            (_closed, _wanted) = (true, Vector2.Zero);
        }
    }

    /// <summary>The volume glides over the block, since a jump would click.</summary>
    public void AddTo(Span<Vector2> frames)
    {
        // A paused sound is mixed until its gain is zero; then its reader stands still, and
        // playing resumes from there.
        if (!_started || ((_paused || _closed) && _gain == Vector2.Zero))
        {
            return;
        }

        var glide = (_wanted - _gain) / frames.Length;
        foreach (ref var frame in frames)
        {
            // At speed 1.5 the first output frame reads one source frame and keeps 0.5, the second
            // reads two and keeps 0.
            for (_between += _speed; _between >= 1; _between--)
            {
                (_from, _to) = (_to, _reader.Read());
            }

            frame += Vector2.Lerp(_from, _to, _between) * (_gain += glide);
        }

        _gain = _wanted;
    }
}
