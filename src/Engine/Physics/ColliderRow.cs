namespace Engine.Physics;

/// <summary>The colliders of one layer from left to right, so that a query only looks at its own stretch.</summary>
internal sealed class ColliderRow
{
    private readonly List<(Rect Bounds, BoxCollider Collider)> _entries = [];
    private float _widest;

    public void Clear()
    {
        _entries.Clear();
        _widest = 0;
    }

    /// <summary>Appends a collider whose left edge is not left of any before it.</summary>
    public void Append(Rect bounds, BoxCollider collider)
    {
        _entries.Add((bounds, collider));
        _widest = Math.Max(_widest, bounds.Width);
    }

    /// <summary>Collects what lies within a radius of an area; without a list it stops at the first.</summary>
    public bool Collect(Rect area, float radius, List<BoxCollider>? found)
    {
        var any = false;
        for (var i = FirstFrom(area.X - radius - _widest); i < _entries.Count; i++)
        {
            var (bounds, collider) = _entries[i];
            if (bounds.X > area.MaxX + radius)
            {
                break;
            }

            var gap = Vector2.Max(Vector2.Zero, Vector2.Max(bounds.Min - area.Max, area.Min - bounds.Max));
            if (gap.LengthSquared() > radius * radius || !collider.IsRunning)
            {
                continue;
            }

            if (found is null)
            {
                return true;
            }

            found.Add(collider);
            any = true;
        }

        return any;
    }

    private int FirstFrom(float x)
    {
        var (low, high) = (0, _entries.Count);
        while (low < high)
        {
            var middle = (low + high) / 2;
            (low, high) = _entries[middle].Bounds.X < x ? (middle + 1, high) : (low, middle);
        }

        return low;
    }
}
