/*
 * Shows the player's hero on the board and animates each hop. The widget itself slides along the
 * ground between cells, while the hero inside it is lifted and stretched, so the widget's position
 * stays a point on the ground. A hop starts from wherever the widget stands, so Show has to place
 * it first.
 */
namespace Game.Modes.Manor;

/// <summary>The player's piece: the current hero, who hops from cell to cell.</summary>
public sealed class ManorRole : Widget
{
    private const float HopHeight = 90;

    private ManorRoleComponents Parts => field ??= ManorRoleComponents.Bind(this);

    public void Show(Vector2 point)
    {
        Parts.Hero.ShowRole(RoleProxy.GetInstance().CurrentRoleID);
        (LocalPosition, Parts.Hero.LocalPosition) = (point, Vector2.Zero);
    }

    public void PlayHurt() => Parts.Hero.PlayOnce("hit");

    public Tween Hop(Vector2 to)
    {
        var from = LocalPosition;
        Parts.Hero.Facing = to.X < from.X ? Facing.Left : Facing.Right;
        return Tween.Value(0, 1, ManorMapSystem.HopSeconds, share =>
        {
            // The sine is 0 at both ends and 1 halfway: at share 0.5 the hero is 90 up, 0.92 wide
            // and 1.12 tall, and it lands unstretched.
            var lift = MathF.Sin(share * MathF.PI);
            LocalPosition = Vector2.Lerp(from, to, share);
            Parts.Hero.LocalPosition = new Vector2(0, -HopHeight * lift);
            Parts.Hero.LocalScale = new Vector2(1 - (0.08f * lift), 1 + (0.12f * lift));
        }).WithEase(Ease.Linear);
    }
}
