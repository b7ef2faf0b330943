namespace Game.Events.Activities;

/// <summary>Drifts across a bounded area, and starts over when it reaches an edge.</summary>
public sealed class UIActivityLevelAwardDisplay_Moving : Component
{
    private Vector2 _origin;

    public enum Direction_Horizontal
    {
        Left,
        Right,
    }

    public enum Direction_Vertical
    {
        Up,
        Down,
    }

    public Direction_Horizontal DirectionHorizontal { get; set; } = Direction_Horizontal.Right;

    public Direction_Vertical DirectionVertical { get; set; } = Direction_Vertical.Down;

    /// <summary>In units a second.</summary>
    public float SpeedHorizontal { get; set; } = 100;

    public float SpeedVertical { get; set; } = 100;

    /// <summary>The edges to the left and right of the place that the layout gives.</summary>
    public Vector2 BorderHorizontal { get; set; }

    /// <summary>The edges above and below it.</summary>
    public Vector2 BorderVertical { get; set; }

    protected override void OnStart() => _origin = Node.LocalPosition;

    protected override void OnUpdate()
    {
        var step = Time.Delta * new Vector2(
            DirectionHorizontal == Direction_Horizontal.Left ? -SpeedHorizontal : SpeedHorizontal,
            DirectionVertical == Direction_Vertical.Up ? -SpeedVertical : SpeedVertical);
        var place = Node.LocalPosition + step;
        Node.LocalPosition = IsBetween(place.X, BorderHorizontal) && IsBetween(place.Y, BorderVertical) ? place : _origin;
    }

    private static bool IsBetween(float value, Vector2 edges) => value > edges.X && value < edges.Y;
}
