namespace Game.Core;

/// <summary>Draws by weight, from <see cref="Rng"/> unless a seeded draw brings its own dice.</summary>
public static class WeightedDraw
{
    /// <summary>The index of one candidate, by weight; -1 when nothing has any weight.</summary>
    public static int Index<T>(IReadOnlyList<T> candidates, Func<T, int> weightOf, Random? dice = null)
    {
        var total = candidates.Sum(weightOf);
        return IndexAt(candidates, weightOf, dice is null ? Rng.Range(1, total + 1) : dice.Next(total) + 1);
    }

    public static int Index(IReadOnlyList<int> weights, Random? dice = null) => Index(weights, weight => weight, dice);

    /// <summary>One candidate, by weight; the first when nothing has any weight.</summary>
    public static T Pick<T>(IReadOnlyList<T> candidates, Func<T, int> weightOf) => candidates[Math.Max(0, Index(candidates, weightOf))];

    /// <summary>The first candidate whose running total of weights reaches the roll.</summary>
    public static int IndexAt<T>(IReadOnlyList<T> candidates, Func<T, int> weightOf, int roll)
    {
        for (var i = 0; i < candidates.Count; i++)
        {
            roll -= weightOf(candidates[i]);
            if (roll <= 0)
            {
                return i;
            }
        }

        return -1;
    }
}
