/*
 * Reorders a hit's candidates in place, so that taking from the front gives the nearest or a
 * random one; other choose types keep the order found.
 */
using System.Buffers;
using System.Runtime.InteropServices;

namespace Game.Battle;

/// <summary>Puts the candidates of a hit into the order in which the skill takes them.</summary>
public static class SkillChooseFactory
{
    public static void DoSelect(ChooseType chooseType, Vector2 point, List<BoxCollider> colliders)
    {
        // The span is the list's own storage, so the list must not change length while it is in
        // use.
        var candidates = CollectionsMarshal.AsSpan(colliders);
        if (candidates.Length < 2)
        {
            return;
        }

        switch (chooseType)
        {
            case ChooseType.NEARST:
                SortByDistance(point, candidates);
                break;
            case ChooseType.RANDOM:
                Rng.Source.Shuffle(candidates);
                break;
        }
    }

    private static void SortByDistance(Vector2 point, Span<BoxCollider> candidates)
    {
        var distances = ArrayPool<float>.Shared.Rent(candidates.Length);
        for (var i = 0; i < candidates.Length; i++)
        {
            distances[i] = Vector2.DistanceSquared(point, candidates[i].Node.Position);
        }

        // Sorting the keys moves the colliders along; the slice is needed because a rented array
        // can be longer than asked.
        distances.AsSpan(0, candidates.Length).Sort(candidates);
        ArrayPool<float>.Shared.Return(distances);
    }
}
