namespace BehaviorTree;

/// <summary>Asks the judge on every tick, so a changed answer cuts off the running branch.</summary>
public sealed class NodeIfJudgeParallel() : NodeIfJudge(NODE_TYPE.IF_JUDEG_PARALLEL)
{
    public override ResultType Execute() => JudgeAndBranch();
}
