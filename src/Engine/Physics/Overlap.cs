namespace Engine.Physics;

/// <summary>Finds the box colliders in an area, layer by layer and from left to right, without allocating.</summary>
/// <remarks>
/// Places are read once a frame, at the first query, and again after a collider is switched on or <see cref="Invalidate"/> is called.
/// Every query clears and fills the list it is given; without a list it only tells whether there is anything.
/// </remarks>
public static class Overlap
{
    private const long Never = -1;

    private static readonly List<(Rect Bounds, BoxCollider Collider)> Sorted = [];
    private static readonly ColliderRow[] Rows = [.. Enumerable.Range(0, 32).Select(_ => new ColliderRow())];
    private static long _readInFrame = Never;
    private static int _layersInUse;

    static Overlap() => Stage.Resetting += Invalidate;

    public static bool Box(Rect area, int layerMask, List<BoxCollider>? found = null) => Query(area, 0, layerMask, found);

    public static bool Circle(Vector2 center, float radius, int layerMask, List<BoxCollider>? found = null) =>
        Query(new Rect(center, Vector2.Zero), radius, layerMask, found);

    public static bool Point(Vector2 point, int layerMask, List<BoxCollider>? found = null) => Circle(point, 0, layerMask, found);

    /// <summary>Makes the next query see colliders that were moved or put on another layer earlier in this frame.</summary>
    public static void Invalidate() => _readInFrame = Never;

    internal static void Add(BoxCollider collider)
    {
        if (!collider.IsListed)
        {
            Sorted.Add((default, collider));
        }

        collider.IsListed = true;
        Invalidate();
    }

    private static bool Query(Rect area, float radius, int layerMask, List<BoxCollider>? found)
    {
        if (_readInFrame != Time.FrameCount)
        {
            ReadPlaces();
        }

        found?.Clear();
        var any = false;
        for (var layers = layerMask & _layersInUse; layers != 0 && (found is not null || !any); layers &= layers - 1)
        {
            any |= Rows[int.TrailingZeroCount(layers)].Collect(area, radius, found);
        }

        return any;
    }

    private static void ReadPlaces()
    {
        _readInFrame = Time.FrameCount;
        SortRunningColliders();
        for (; _layersInUse != 0; _layersInUse &= _layersInUse - 1)
        {
            Rows[int.TrailingZeroCount(_layersInUse)].Clear();
        }

        foreach (var (bounds, collider) in Sorted)
        {
            Rows[collider.Node.Layer].Append(bounds, collider);
            _layersInUse |= 1 << collider.Node.Layer;
        }
    }

    // An insertion sort: the order hardly changes from one frame to the next, and equal places keep theirs.
    private static void SortRunningColliders()
    {
        var kept = 0;
        for (var i = 0; i < Sorted.Count; i++)
        {
            var collider = Sorted[i].Collider;
            collider.IsListed = collider.IsRunning;
            if (!collider.IsListed)
            {
                continue;
            }

            var bounds = collider.Bounds;
            var place = kept++;
            for (; place > 0 && Sorted[place - 1].Bounds.X > bounds.X; place--)
            {
                Sorted[place] = Sorted[place - 1];
            }

            Sorted[place] = (bounds, collider);
        }

        Sorted.RemoveRange(kept, Sorted.Count - kept);
    }
}
