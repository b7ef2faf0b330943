namespace BehaviorTree;

/// <summary>Runs its first child, which may be the root of another tree.</summary>
public class NodeSubTree() : NodeResuming(NODE_TYPE.SUB_TREE)
{
    public override ResultType Execute() => Children.Length == 0 ? ResultType.Fail : StepAndRemember(Children[0]);
}
