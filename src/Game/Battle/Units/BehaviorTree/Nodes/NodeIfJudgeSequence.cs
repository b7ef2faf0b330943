namespace BehaviorTree;

/// <summary>Asks the judge only while no branch is running.</summary>
public sealed class NodeIfJudgeSequence() : NodeIfJudge(NODE_TYPE.IF_JUDEG_SEQUENCE)
{
    public override ResultType Execute() => LastRunningNode?.Execute() ?? JudgeAndBranch();
}
