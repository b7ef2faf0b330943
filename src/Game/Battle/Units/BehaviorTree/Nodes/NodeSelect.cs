namespace BehaviorTree;

/// <summary>Tries its children in order until one does not fail.</summary>
public sealed class NodeSelect() : NodeResuming(NODE_TYPE.SELECT)
{
    public override ResultType Execute() => StepInOrder(goOn: ResultType.Fail);
}
