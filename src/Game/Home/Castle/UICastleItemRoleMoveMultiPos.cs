namespace Game.Home;

/// <summary>Walks the figure below it through a list of points and back again, for ever.</summary>
public sealed class UICastleItemRoleMoveMultiPos : Widget
{
    private Vector2[] _points = [];
    private int _direction;

    /// <summary>In design pixels a second.</summary>
    public float Speed { get; set; } = 40;

    /// <summary>The point it is walking to.</summary>
    public int Index { get; private set; }

    /// <summary>Starts on the first of at least two points, which are offsets from the widget's own place.</summary>
    public void Init(params Vector2[] points)
    {
        _points = points;
        (Index, _direction) = (0, 1);
        LocalPosition = points[0];
        ToNextDest();
    }

    protected override void Tick(float seconds)
    {
        if (_points.Length == 0)
        {
            return;
        }

        var way = _points[Index] - LocalPosition;
        if (way.Length() > Speed * seconds)
        {
            LocalPosition += Vector2.Normalize(way) * Speed * seconds;
            return;
        }

        LocalPosition = _points[Index];
        ToNextDest();
    }

    private void ToNextDest()
    {
        if (Index + _direction < 0 || Index + _direction == _points.Length)
        {
            _direction = -_direction;
        }

        Index += _direction;
        GetBelow<FigureView>(includeInactive: true)?.Facing = _points[Index].X >= LocalPosition.X ? Facing.Right : Facing.Left;
    }
}
