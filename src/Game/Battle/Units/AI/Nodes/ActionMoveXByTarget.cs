/*
 * Fixes the middle on entry, then walks to a point on either side of it in turn.
 */
using BehaviorTree;

namespace Game.Battle;

/// <summary>Passes to and fro over where the target stood, without end.</summary>
public sealed class ActionMoveXByTarget : ActionBase
{
    private float _middle;
    private float _swing;

    protected override void OnEnter()
    {
        _middle = MoveTarget()?.go.Position.X ?? 0;
        Tuning.TryGetIntConfig("WalkingDistance", out var distance);
        _swing = distance;
    }

    protected override ResultType DoAction()
    {
        if (WalkToX(_middle + _swing) == ResultType.Success)
        {
            // With a middle of 10 and a swing of 3, the goal changes from 13 to 7.
            _swing = -_swing;
        }

        return ResultType.Running;
    }
}
