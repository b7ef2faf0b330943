namespace Engine;

/// <summary>
/// The one source of chance for the rules; replace <see cref="Source"/> to seed or script it, and put it back to restore it.
/// </summary>
public static class Rng
{
    public static Random Source { get; set; } = new();

    /// <summary>Chance for looks alone, so that sparks and blinks never change how a seeded fight goes.</summary>
    public static Random Cosmetic { get; private set; } = new();

    public static float Value => Source.NextSingle();

    public static void Seed(int seed)
    {
        Source = new Random(seed);
        Cosmetic = new Random(seed);
    }

    /// <summary>
    /// A whole number from <paramref name="min"/> up to but not including <paramref name="max"/>; an empty range gives its start.
    /// </summary>
    public static int Range(int min, int max) => max <= min ? min : Source.Next(min, max);

    public static float Range(float min, float max) => Source.Range(min, max);

    public static float Range(this Random source, float min, float max) => float.Lerp(min, max, source.NextSingle());

    public static bool Chance(float probability) => Value < probability;

    public static T Pick<T>(IReadOnlyList<T> items) => items[Range(0, items.Count)];
}
