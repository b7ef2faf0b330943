namespace BehaviorTree;

/// <summary>The first child is the judge; its result chooses one of the other children.</summary>
public abstract class NodeIfJudge(NODE_TYPE nodeType) : NodeResuming(nodeType)
{
    private List<IfJudgeData> _ifJudgeDataList = [];
    private ResultType _defaultResult;

    public override void Configure(NodeValue record, ConditionCheck environment)
    {
        _ifJudgeDataList = record.ifJudgeDataList;
        _defaultResult = record.defaultResult;
    }

    /// <summary>Asks the judge and steps the branch it chooses, ending another branch that was running.</summary>
    protected ResultType JudgeAndBranch()
    {
        var verdict = Children.Length == 0 ? ResultType.Running : Children[0].Step();
        if (verdict == ResultType.Running)
        {
            return ResultType.Fail;
        }

        if (GetBaseNode(verdict) is not { } branch)
        {
            return _defaultResult;
        }

        if (LastRunningNode is { } running && running.NodeId != branch.NodeId)
        {
            running.ForceExit();
        }

        return StepAndRemember(branch);
    }

    private NodeBase? GetBaseNode(ResultType verdict)
    {
        foreach (var child in Children)
        {
            foreach (var data in _ifJudgeDataList)
            {
                if (data.nodeId == child.NodeId && data.ifJudegType == NodeIfJudgeEnum.ACTION && data.ifResult == verdict)
                {
                    return child;
                }
            }
        }

        return null;
    }
}
