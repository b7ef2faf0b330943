/*
 * Fixes the whole path and flight time in the constructor, then moves along it by the share of
 * time passed. Update places the bullet, turns it if the data says so, and shows the skill's
 * impact when the time is up.
 */
namespace Game.Replay.Pvp;

/// <summary>Flies from its caster to the target, straight or in an arc, and shows its hit there.</summary>
public sealed class CommonBullet : SkillProxy
{
    private const float FlattestAngle = 30;

    private static readonly Vector2 AboveTheGround = new(0, 2);

    private readonly (Vector2 Start, Vector2 Control, Vector2 End) _path;
    private readonly bool _turns;

    public CommonBullet(Skill originSkill, BulletData data)
        : base(originSkill, data.templateName, StartOf(originSkill))
    {
        var (start, end) = (StartOf(originSkill), originSkill.skillManager.targetPosition + AboveTheGround);
        var (way, control) = (end - start, (start + end) / 2);
        // The arc lifts the control point by half the distance: a level flight of 8 gets it 4
        // above the middle. Steeper than 30 degrees, the bullet flies straight.
        if (data.bulletType == BulletType.MIXED && InScope(way))
        {
            control.Y += way.Length() / 2;
        }

        (_path, _turns) = ((start, control, end), data.isRegular);
        // A way of 12 at speed 6 takes 2 seconds.
        TotalTime = data.moveSpeed > 0 ? way.Length() / data.moveSpeed : data.lifeTime;
        // A bullet that turns gets its direction from the rotation, so mirroring is left to the
        // others.
        if (!_turns && way.X < 0)
        {
            Go.LocalScale *= new Vector2(-1, 1);
        }
    }

    public override bool Update(float delta)
    {
        // Capped at 1 so that a long frame cannot overshoot; a total time of 0 goes straight to
        // the end instead of dividing by zero.
        var progress = TotalTime > 0 ? Math.Min(1, (CurTime + delta) / TotalTime) : 1;
        Go.Position = ProxyHelper.BezierPoint(_path.Start, _path.Control, _path.End, progress);
        if (_turns)
        {
            // Blending the two legs of the path gives the direction of the curve at this point;
            // its length does not matter to Atan2.
            var heading = Vector2.Lerp(_path.Control - _path.Start, _path.End - _path.Control, progress);
            Go.LocalRotation = float.RadiansToDegrees(MathF.Atan2(heading.Y, heading.X));
        }

        var isOver = CheckLifeTime(delta);
        if (isOver)
        {
            OriginSkill.ShowImpact(_path.End);
        }

        return isOver;
    }

    private static Vector2 StartOf(Skill skill) =>
        skill.skillManager.dummyConfig.GetDummpPos(skill.skillData.scopeDummy, skill.skillManager.mirror);

    /// <summary>Whether the way is close to level.</summary>
    private static bool InScope(Vector2 way) =>
        float.RadiansToDegrees(MathF.Atan2(Math.Abs(way.Y), Math.Abs(way.X))) <= FlattestAngle;
}
