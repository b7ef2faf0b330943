namespace Engine.Audio;

/// <summary>Keeps the sum of all sounds under -1 dB: quiet passages are untouched, and peaks bend softly to the ceiling.</summary>
internal sealed class Limiter
{
    public const float Ceiling = 0.891f;

    private const float Knee = 0.7f;
    private const float RecoverSeconds = 0.15f;
    private const float Decay = 1 - 1 / (RecoverSeconds * SoundCodec.Rate);

    private float _peak;

    public void Apply(Span<Vector2> frames)
    {
        foreach (ref var frame in frames)
        {
            _peak = Math.Max(Math.Max(Knee, _peak * Decay), Math.Max(Math.Abs(frame.X), Math.Abs(frame.Y)));
            if (_peak > Knee)
            {
                frame *= (Knee + (Ceiling - Knee) * MathF.Tanh((_peak - Knee) / (Ceiling - Knee))) / _peak;
            }
        }
    }
}
