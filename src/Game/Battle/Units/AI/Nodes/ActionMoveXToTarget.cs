using BehaviorTree;

namespace Game.Battle;

/// <summary>Walks along the street up to the target, or to the distance that the unit's row tells it to keep.</summary>
public sealed class ActionMoveXToTarget : ActionBase
{
    // Each defender keeps a distance of its own, so that a squad forms ranks instead of a heap.
    private const float Spread = 0.45f;

    private BaseSprite? _target;
    private float? _standOff;

    protected override void OnEnter() => _target = MoveTarget();

    protected override ResultType DoAction()
    {
        if (_target is not { Border.IsRunning: true })
        {
            Owner.MoveDone();
            return ResultType.Fail;
        }

        _standOff ??= Owner.Row.StandOff * (Owner is MonsterSprite { IsBoss: false } ? Rng.Range(1 - Spread, 1 + Spread) : 1);
        if (BorderHelper.GapX(Owner.Border.Bounds, _target.Border.Bounds) <= _standOff)
        {
            Owner.MoveDone();
            return ResultType.Success;
        }

        return WalkToX(BorderHelper.GetPivotXForMoveToX(BorderHelper.GetClosestX(Owner, _target), Owner));
    }
}
