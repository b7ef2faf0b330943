using BehaviorTree;

/// <summary>Takes the unit out of the fight.</summary>
public sealed class ActionSetDying : ActionBase
{
    protected override ResultType DoAction()
    {
        Owner.Dying();
        return ResultType.Success;
    }
}
