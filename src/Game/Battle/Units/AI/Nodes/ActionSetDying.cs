using BehaviorTree;

namespace Game.Battle;

/// <summary>Takes the unit out of the fight.</summary>
public sealed class ActionSetDying : ActionBase
{
    protected override ResultType DoAction()
    {
        Owner.Dying();
        return ResultType.Success;
    }
}
