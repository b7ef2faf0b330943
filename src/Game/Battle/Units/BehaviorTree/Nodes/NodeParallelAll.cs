namespace BehaviorTree;

/// <summary>Steps every child and ends only when all of them succeed, or all fail, in one tick.</summary>
public sealed class NodeParallelAll() : NodeConcurrent(NODE_TYPE.PARALLEL_ALL)
{
    public override ResultType Execute()
    {
        var overall = ResultType.Success;
        foreach (var child in Children)
        {
            var result = StepAndMark(child);
            overall = child.NodeIndex == 0 || result == overall ? result : ResultType.Running;
        }

        return overall;
    }
}
