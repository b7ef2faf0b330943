/*
 * Turns the key words of a script line into a curve and samples it. ParseKeys returns keys in
 * strictly rising time, Track completes that list and builds the curve, and Evaluate finds the two
 * keys around a time and blends them through Shape. The curve itself does not repeat; Track folds
 * the time before asking.
 */
namespace Engine.Animation;

/// <summary>A value that changes over time, given by keys; flat before the first and after the last.</summary>
public sealed class Curve(params Curve.Key[] keys)
{
    /// <summary>How the value approaches a key.</summary>
    public enum Approach { Smooth, In, Out, Linear, Back, Step }

    public readonly record struct Key(float Time, float Value, Approach Approach = Approach.Smooth);

    /// <summary>
    /// Needs at least one key, which ParseKeys ensures by refusing an empty list.
    /// </summary>
    public float Evaluate(float time)
    {
        if (time <= keys[0].Time)
        {
            return keys[0].Value;
        }

        for (var i = 1; i < keys.Length; i++)
        {
            if (time < keys[i].Time)
            {
                Key from = keys[i - 1], to = keys[i];
                // The later key's approach shapes the whole segment, and strictly rising times
                // keep the divisor above zero.
                return float.Lerp(from.Value, to.Value, Shape(to.Approach, (time - from.Time) / (to.Time - from.Time)));
            }
        }

        return keys[^1].Value;
    }

    /// <summary>Reads "time:value" or "time:value/approach" words; times are multiplied by <paramref name="timeUnit"/>.</summary>
    internal static List<Key> ParseKeys(ScriptLine line, IEnumerable<string> words, float timeUnit)
    {
        List<Key> parsed = [];
        foreach (var word in words)
        {
            var fields = word.Split(':', '/');
            if (fields.Length is not (2 or 3))
            {
                throw line.Error($"'{word}' is not a key like 200:15 or 200:15/out");
            }

            var approach = fields.Length == 3 ? line.Choice<Approach>(fields[2]) : Approach.Smooth;
            // With a timeUnit of 0.001, "200:15/out" becomes the value 15 at 0.2 seconds.
            var key = new Key(line.Parse(fields[0]) * timeUnit, line.Parse(fields[1]), approach);
            if (parsed.Count > 0 && key.Time <= parsed[^1].Time)
            {
                throw line.Error($"key '{word}' must come later than the one before it");
            }

            parsed.Add(key);
        }

        return parsed.Count > 0 ? parsed : throw line.Error("keys are missing");
    }

    /// <summary>
    /// Back overshoots before it settles, as t = 0.7 gives 1.0675; Step keeps the earlier value
    /// until the key's own time.
    /// </summary>
    private static float Shape(Approach approach, float t) => approach switch
    {
        Approach.Smooth => t * t * (3 - 2 * t),
        Approach.In => t * t,
        Approach.Out => t * (2 - t),
        Approach.Back => 1 + (t - 1) * (t - 1) * (2.5f * (t - 1) + 1.5f),
        Approach.Step => 0,
        _ => t,
    };
}
