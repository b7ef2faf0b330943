/*
 * Hovers on a curve by its caster, then flies at the first collider found in view, ignoring the
 * receiver it was fired with. Finding one makes FlyTo restart the clock, so the skill's life time
 * limits only the hovering. The flight heads for where the target stood and strikes whatever it
 * touches first.
 */
namespace Game.Battle;

/// <summary>Loops around its caster until it finds something on the screen, then flies at that.</summary>
public sealed class SmartBullet : Bullet
{
    private const float LoopSeconds = 1.2f;
    private const float LoopRadius = 15;

    private Vector2 _swingOut;
    private Vector2 _swingIn;
    private float _findTargetTiming;
    private bool _hasTarget;

    public override bool Update(float delta)
    {
        if (!_hasTarget)
        {
            Hover(CurTime + delta);
        }

        var hits = _hasTarget && MoveAndTouch(delta);
        lifeEnd = hits;
        var finished = base.Update(delta);
        if (hits)
        {
            Strike(Found[0].Node);
        }

        return finished;
    }

    protected override void Launch(Node? receiver)
    {
        _hasTarget = false;
        _swingOut = ProxyHelper.Direction(Rng.Range(55f, 115)) * Rng.Range(0.8f, 1.2f) * LoopRadius;
        _swingIn = ProxyHelper.Direction(Rng.Range(-10f, 10)) * Rng.Range(0.8f, 1.2f) * LoopRadius;
        _swingIn.X *= originSkill.skillManager.originSprite.graphic.GetDir() == GraphicManager.DIR.LEFT ? -1 : 1;
        // Between 0.84 and 1.14 seconds, so bullets fired together do not all start searching at
        // once.
        _findTargetTiming = Rng.Range(0.7f, 0.95f) * LoopSeconds;
    }

    private void Hover(float time)
    {
        var (from, to) = (originSkill.ScopePoint, originSkill.dummyConfig.GetDummpPos(Data.hoverDummy));
        // Both ends are read anew, so the curve follows the caster; progress wraps every 1.2
        // seconds, so 1.5 seconds gives 0.25.
        Position = ProxyHelper.BezierPoint_2(from, from + _swingOut, to + _swingIn, to, time % LoopSeconds / LoopSeconds);
        if (time >= _findTargetTiming && Overlap.Box(Battlefield.View, originSkill.skillData.targetMask, Found))
        {
            _hasTarget = true;
            FlyTo(ProxyHelper.DummyPosition(Found[0].Node, DummyConfig.Center));
        }
    }
}
