/*
 * Carries a skill's picture from a start to a scattered end point, both fixed at creation, so it
 * does not follow a target that moves. The constructor works out path and flight time, Update
 * places the picture along the path, and on arrival shows the impact and answers true. The owner
 * then calls Destroy, which removes the picture.
 */
namespace Game.Replay;

/// <summary>Flies at the other side's hero, straight, in an arc or out of the sky, and shows its hit there.</summary>
public sealed class PvpBullet : PvpProxy
{
    private const float FallHeight = 13;
    private const float Scatter = 1.2f;

    private readonly SkillData _skill;
    private readonly PvpSkillManager _caster;
    private readonly EffectEntity? _picture;
    private readonly (Vector2 Start, Vector2 Control, Vector2 End) _path;
    private readonly float _seconds;
    private readonly bool _turns;
    private float _time;

    public PvpBullet(SkillData skill, BulletData data, PvpSkillManager caster, Vector2 aim)
    {
        var end = aim + new Vector2(0, Rng.Range(-Scatter, Scatter));
        var fallsIn = data.startPosType == StartPosType.TARGET;
        var start = fallsIn ? end + new Vector2(0, FallHeight) : caster.Mounts.GetDummpPos(skill.scopeDummy);
        var distance = Vector2.Distance(start, end);
        // The middle point bends the path: a MIXED bullet over a distance of 8 has it 4 above the
        // midpoint, while for others it lies on the straight line.
        _path = (start, ((start + end) / 2) + new Vector2(0, data.bulletType == BulletType.MIXED ? distance / 2 : 0), end);
        (_skill, _caster, _turns) = (skill, caster, data.isRegular);
        // A distance of 12 at speed 24 takes 0.5 seconds; without a positive speed, lifeTime sets
        // the flight time.
        _seconds = data.moveSpeed > 0 ? distance / data.moveSpeed : data.lifeTime;
        _picture = EffectManager.GetInstance().AddToTarget(data.prefabName, start, Stage.Root);
        _picture?.transform?.LocalScale = new Vector2(!_turns && end.X < start.X ? -1 : 1, 1);
    }

    /// <summary>
    /// Static, because PvpSkill also calls it for skills that hit without a bullet.
    /// </summary>
    public static void ShowImpact(SkillData skill, PvpSkillManager caster, Vector2 place)
    {
        caster.PlayEffect(skill.impactEffectName.Length > 0 ? skill.impactEffectName : UnitEffects.Hit, place);
        Battlefield.PlaySound(skill.impactAudioName, place);
    }

    public override bool Update(float delta)
    {
        _time += delta;
        // Returning here also keeps a flight time of 0 from reaching the division below.
        if (_time >= _seconds)
        {
            ShowImpact(_skill, _caster, _path.End);
            return true;
        }

        var progress = _time / _seconds;
        _picture?.SetLocalPosition(ProxyHelper.BezierPoint(_path.Start, _path.Control, _path.End, progress));
        if (_turns)
        {
            // The direction of the curve at this progress, blended from its first leg to its
            // second.
            var heading = Vector2.Lerp(_path.Control - _path.Start, _path.End - _path.Control, progress);
            _picture?.transform?.LocalRotation = float.RadiansToDegrees(MathF.Atan2(heading.Y, heading.X));
        }

        return false;
    }

    public override void Destroy() => EffectManager.GetInstance().RemoveFromTarget(_picture);
}
