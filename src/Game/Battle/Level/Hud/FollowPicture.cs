namespace Game.Battle;

/// <summary>Keeps what hangs above a unit clear of its face while its picture leaps or lunges.</summary>
public sealed class FollowPicture(BaseSprite unit) : Component
{
    private Vector2 _rest;

    protected override void OnCreate() => _rest = Node.LocalPosition;

    protected override void OnLateUpdate() =>
        Node.Position = unit.go.ToWorld(_rest) + (unit.graphic.Motion?.Offset ?? Vector2.Zero) + new Vector2(0, ClipLift());

    // A stomp or a roar lifts the figure within its picture; a crouch does not pull the bar down.
    private float ClipLift() =>
        unit.graphic.Figure is { } figure ? Math.Max(0, figure.MountPosition("crown").Y - figure.MountPosition("top").Y) : 0;
}
