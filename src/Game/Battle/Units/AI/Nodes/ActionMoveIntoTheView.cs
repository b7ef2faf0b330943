using BehaviorTree;

namespace Game.Battle;

/// <summary>Walks towards the middle of the view until the unit is well inside it.</summary>
public sealed class ActionMoveIntoTheView : ActionBase
{
    private const float InViewDistance = 9;

    protected override ResultType DoAction()
    {
        var middle = Battlefield.View.Center.X;
        return Math.Abs(Owner.go.Position.X - middle) < InViewDistance
            ? ResultType.Success
            : WalkToX(BorderHelper.GetPivotXForMoveToX(middle, Owner));
    }
}
