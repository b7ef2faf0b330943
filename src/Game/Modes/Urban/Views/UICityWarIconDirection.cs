namespace Game.Modes.Urban;

/// <summary>While a target is outside this widget, an icon on its outline points the way there.</summary>
public sealed class UICityWarIconDirection : Widget
{
    private const float Tolerance = 90;

    public Button Icon => field ??= Require<Button>("finder");

    private Widget Arrow => field ??= Require<Widget>("arrow");

    /// <param name="target">A point of the canvas.</param>
    public void Handle(Vector2 target)
    {
        var point = ToLocal(target);
        Icon.Active = !LocalRect.Inflate(Tolerance).Contains(point);
        if (Icon.Active)
        {
            var reach = Vector2.Abs(point) / (Size / 2);
            Icon.LocalPosition = point / Math.Max(reach.X, reach.Y);
            Arrow.LocalRotation = float.RadiansToDegrees(MathF.Atan2(point.X, -point.Y));
        }
    }
}
