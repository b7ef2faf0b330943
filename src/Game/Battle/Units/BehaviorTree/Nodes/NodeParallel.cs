namespace BehaviorTree;

/// <summary>Fails with the first child that fails; succeeds when all succeed in one tick.</summary>
public sealed class NodeParallel() : NodeConcurrent(NODE_TYPE.PARALLEL)
{
    public override ResultType Execute()
    {
        var overall = ResultOf(Children.Length > 0);
        foreach (var child in Children)
        {
            var result = StepAndMark(child);
            if (result == ResultType.Fail)
            {
                return result;
            }

            if (result == ResultType.Running)
            {
                overall = result;
            }
        }

        return overall;
    }
}
