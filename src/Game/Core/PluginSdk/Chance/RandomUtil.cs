using System.Globalization;

namespace VURUD.Util;

/// <summary>
/// Draws from one sequence of seeds that starts at the clock. Anybody can guess them: never use these draws for keys, nor in the
/// game's rules, whose chance comes from <see cref="Rng"/>.
/// </summary>
public static class RandomUtil
{
    private const int SeedRange = 10_000_000;
    private const int SeedStep = 7;
    private const float GridSize = 100_000;

    private static int _randomSeed = -1;

    static RandomUtil() => Stage.Resetting += static () => _randomSeed = -1;

    /// <summary>A number from 0 up to but not including <paramref name="max"/>, whose sign does not matter; any for 0.</summary>
    public static int RandomInt(int max) => (int)Draw(max == 0 ? int.MaxValue : max);

    /// <summary>A number from <paramref name="min"/> up to but not including <paramref name="max"/>, unless they are equal.</summary>
    public static int Range(int min, int max) => min == max ? max : (int)(min + Draw((long)max - min));

    /// <summary>The same in steps of 0.00001.</summary>
    public static float Range(float min, float max)
    {
        var (start, end) = ((long)(min * GridSize), (long)(max * GridSize));
        return (start == end ? start : start + Draw(end - start)) / GridSize;
    }

    /// <summary>An index by weights such as "1,0,3"; -1 when nothing has any weight.</summary>
    public static int RandomByWeightStr(string? weightStr)
    {
        var weights = new WeightRandom();
        foreach (var weight in string.IsNullOrEmpty(weightStr) ? [] : weightStr.Split(','))
        {
            weights.AddWeight(int.Parse(weight, CultureInfo.InvariantCulture));
        }

        return weights.StartWeightRandom();
    }

    public static T RandomOneFromList<T>(List<T> list) => list[RandomInt(list.Count)];

    /// <summary>Takes one element out of the list.</summary>
    public static T RandomOneFromList<T>(ref List<T> list)
    {
        var index = RandomInt(list.Count);
        var picked = list[index];
        list.RemoveAt(index);
        return picked;
    }

    /// <summary>So many elements, none of them twice; the list itself when it has no more.</summary>
    public static List<T> RandomFromList<T>(List<T> list, int count) => count >= list.Count ? list : Draw(list, count);

    /// <summary>A shuffled copy.</summary>
    public static List<T> RandomList<T>(List<T> list) => Draw(list, list.Count);

    private static List<T> Draw<T>(List<T> list, int count)
    {
        var left = new List<T>(list);
        var drawn = new List<T>();
        while (drawn.Count < count)
        {
            drawn.Add(RandomOneFromList(ref left));
        }

        return drawn;
    }

    private static long Draw(long range)
    {
        if (_randomSeed < 0)
        {
            _randomSeed = (int)(DateUtil.GetCurrentTimeStamp(true) % SeedRange);
        }

        var draw = Scatter((ulong)_randomSeed);
        _randomSeed += SeedStep;
        return draw % range;
    }

    // Random gives neighbouring seeds neighbouring numbers, with which a coin would fall on either side in turn.
    private static long Scatter(ulong seed)
    {
        seed *= 0x9E3779B97F4A7C15;
        seed = (seed ^ (seed >> 30)) * 0xBF58476D1CE4E5B9;
        seed = (seed ^ (seed >> 27)) * 0x94D049BB133111EB;
        return (long)((seed ^ (seed >> 31)) >> 1);
    }
}
