namespace BehaviorTree;

/// <summary>Runs its children in order until one does not succeed.</summary>
public sealed class NodeSequence() : NodeResuming(NODE_TYPE.SEQUENCE)
{
    public override ResultType Execute() => StepInOrder(goOn: ResultType.Success);
}
