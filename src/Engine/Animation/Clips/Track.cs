/*
 * Reads one track line and gives its channel's value at a time in the clip. The constructor takes
 * the options out of the words, then keeps either a wave or the keys, which Complete extends to
 * suit the clip's ending. Evaluate applies the lag, folds the time if the track repeats, and
 * samples.
 */
namespace Engine.Animation;

/// <summary>The motion of one channel of some bones or nodes: keys or a sine wave, perhaps repeated and delayed.</summary>
public sealed class Track
{
    private readonly Curve? _curve;
    private readonly float _wave;
    private readonly float _period;
    private readonly float _lag;
    private readonly bool _repeats;

    internal Track(ScriptLine line, Clip clip)
    {
        Target = line.Keyword;
        Channel = line.Choice<Channel>(line[1]);
        ClipLength = clip.Length;
        List<string> words = [.. line.Words.Skip(2)];
        var every = TakeOption(line, words, "every") / 1000;
        _lag = TakeOption(line, words, "lag") / 1000 ?? 0;
        _period = every ?? clip.Length;
        _repeats = every != null || clip.Ending == ClipEnding.Loop;
        if (_period <= 0)
        {
            throw line.Error("this track needs 'every' and a time");
        }

        if (TakeOption(line, words, "wave") is { } wave)
        {
            _wave = wave;
            return;
        }

        // Complete reads Channel, _period and _repeats, so they must be set by now; ParseKeys
        // takes every word left as a key.
        _curve = Complete(Curve.ParseKeys(line, words, 0.001f), clip.Ending);
    }

    public string Target { get; }

    public Channel Channel { get; }

    /// <summary>The length of the clip that the track's times were written for.</summary>
    public float ClipLength { get; }

    /// <summary>
    /// Relies on the order of Channel: the channels that Pose adds must not come after Y, those it
    /// multiplies must.
    /// </summary>
    private float RestValue => Channel <= Channel.Y ? 0 : 1;

    public float Evaluate(float time)
    {
        time -= _lag;
        if (_repeats)
        {
            // Floor also folds times below zero: with a lag of 0.1 and a period of 0.5, time 0
            // becomes 0.4.
            time -= MathF.Floor(time / _period) * _period;
        }

        return _curve?.Evaluate(time) ?? RestValue + _wave * MathF.Sin(MathF.Tau * time / _period);
    }

    private Curve Complete(List<Curve.Key> keys, ClipEnding ending)
    {
        if (Channel == Channel.Active)
        {
            keys = keys.ConvertAll(key => key with { Approach = Curve.Approach.Step });
        }

        if (keys[0].Time > 0)
        {
            keys.Insert(0, new Curve.Key(0, RestValue));
        }

        var endsEarly = keys[^1].Time < _period - 0.0005f;
        // A repeating track returns to its first value and a resting one to rest: 200:15 on Turn
        // in a resting 0.5 s clip becomes 0, 15, 0 at 0, 0.2 and 0.5 s. Active keeps its last
        // state.
        if (endsEarly && Channel != Channel.Active && (_repeats || ending == ClipEnding.Rest))
        {
            keys.Add(new Curve.Key(_period, _repeats ? keys[0].Value : RestValue));
        }

        return new Curve([.. keys]);
    }

    private static float? TakeOption(ScriptLine line, List<string> words, string name)
    {
        var at = words.IndexOf(name);
        if (at < 0)
        {
            return null;
        }

        // A missing value becomes "", which Parse refuses, so two words are there to remove.
        var value = line.Parse(words.ElementAtOrDefault(at + 1) ?? "");
        words.RemoveRange(at, 2);
        return value;
    }
}
