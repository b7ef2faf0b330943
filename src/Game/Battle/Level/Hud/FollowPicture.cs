namespace Game.Battle;

/// <summary>Keeps what hangs above a unit clear of its face while its picture leaps or lunges, and of the buttons at the edges.</summary>
public sealed class FollowPicture(BaseSprite unit) : Component
{
    // How far it reaches to each side, and so how far it gives way; whoever is still outside the picture keeps it there.
    private const float Reach = 168 / StreetLayout.PixelsPerUnit;

    private Vector2 _rest;

    protected override void OnCreate() => _rest = Node.LocalPosition;

    protected override void OnLateUpdate()
    {
        var place = unit.go.ToWorld(_rest) + (unit.graphic.Motion?.Offset ?? Vector2.Zero) + new Vector2(0, ClipLift());
        var street = HUDManager.OpenStreet;
        var inside = Math.Clamp(place.X, street.Min.X + Reach, street.Max.X - Reach);
        Node.Position = place with { X = Math.Clamp(inside, place.X - Reach, place.X + Reach) };
    }

    // A stomp or a roar lifts the figure within its picture; a crouch does not pull the bar down.
    private float ClipLift() =>
        unit.graphic.Figure is { } figure ? Math.Max(0, figure.MountPosition("crown").Y - figure.MountPosition("top").Y) : 0;
}
