namespace Game.UI;

/// <summary>Scatters the icons of a gain around its place, and remembers how, so that gains at one place burst alike.</summary>
public sealed class Flying_Logic
{
    private const float RandomRadius = 1 * FlyingBase.PixelsPerUnit;
    private const float PosOffset_Of_UseHistoryData = 0.1f * FlyingBase.PixelsPerUnit;

    private readonly List<(Vector2 Start, List<Vector2> Points)> m_historyData = [];

    public IReadOnlyList<Vector2> GetStartPosArray(Vector2 start, int count)
    {
        var known = m_historyData.Find(entry => Vector2.Distance(entry.Start, start) <= PosOffset_Of_UseHistoryData).Points;
        if (known == null)
        {
            known = [];
            m_historyData.Add((start, known));
        }

        while (known.Count < count)
        {
            known.Add(start + new Vector2(Scatter(), Scatter()));
        }

        return known.GetRange(0, count);
    }

    private static float Scatter() => Rng.Cosmetic.Range(-RandomRadius, RandomRadius);
}
