using System.Runtime.CompilerServices;

namespace Engine.Audio;

/// <summary>Guesses a sample from the four before it and learns from each correction, in integers so that machines agree.</summary>
internal struct Predictor()
{
    private const int WeightBits = 13;
    private const int LearningBits = 4;

    private int _oldest, _older, _old, _last;
    private int _oldestWeight, _olderWeight, _oldWeight = -1 << WeightBits, _lastWeight = 2 << WeightBits;

    public readonly int Guess =>
        (int)(((long)_oldest * _oldestWeight + (long)_older * _olderWeight + (long)_old * _oldWeight + (long)_last * _lastWeight)
            >> WeightBits);

    /// <summary>Moves on by one sample and returns it.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public int Advance(int guess, int correction)
    {
        var change = correction / (1 << LearningBits);
        _oldestWeight += _oldest < 0 ? -change : change;
        _olderWeight += _older < 0 ? -change : change;
        _oldWeight += _old < 0 ? -change : change;
        _lastWeight += _last < 0 ? -change : change;
        (_oldest, _older, _old) = (_older, _old, _last);
        return _last = Math.Clamp(guess + correction, short.MinValue, short.MaxValue);
    }
}
