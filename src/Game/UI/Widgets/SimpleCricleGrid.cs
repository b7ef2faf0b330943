namespace Game.UI;

/// <summary>Lays its children out on a circle around its middle; angles run anticlockwise from the right.</summary>
public sealed class SimpleCricleGrid : Widget
{
    public float CircleRadius { get; set => SetLayout(ref field, value); } = 1;
    public float StartAngle { get; set => SetLayout(ref field, value); } = 30;

    /// <summary>The angle between neighbours.</summary>
    public float Angle { get; set => SetLayout(ref field, value); } = 30;

    protected override void ArrangeChildren(Rect area)
    {
        base.ArrangeChildren(area);
        for (int i = 0, placed = 0; i < Children.Count; i++)
        {
            if (FlowChild(i) is { } child)
            {
                var (sin, cos) = MathF.SinCos(float.DegreesToRadians(StartAngle + Angle * placed++));
                child.LocalPosition = new Vector2(cos, -sin) * CircleRadius;
            }
        }
    }
}
