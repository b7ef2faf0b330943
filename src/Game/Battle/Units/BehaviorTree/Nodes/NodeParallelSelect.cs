namespace BehaviorTree;

/// <summary>Succeeds with the first child that succeeds; keeps running once any child has been running.</summary>
public sealed class NodeParallelSelect() : NodeConcurrent(NODE_TYPE.PARALLEL_SELECT)
{
    public override ResultType Execute()
    {
        if (StepUntil(ResultType.Success))
        {
            return ResultType.Success;
        }

        return AnyMarked ? ResultType.Running : ResultType.Fail;
    }
}
