namespace BehaviorTree;

/// <summary>A composite that starts at its first child on every tick, so several children may be running.</summary>
public abstract class NodeConcurrent(NODE_TYPE nodeType) : NodeComposite(nodeType)
{
    // One bit for each child that has answered Running since the node was entered; positions wrap at 32.
    private int _runningNode;

    protected bool AnyMarked => _runningNode != 0;

    protected override void OnEnter() => _runningNode = 0;

    protected override void OnExit()
    {
        for (var i = 0; AnyMarked && i < Children.Length; i++)
        {
            if ((_runningNode & (1 << i)) != 0)
            {
                Children[i].ForceExit();
            }
        }
    }

    protected ResultType StepAndMark(NodeBase child)
    {
        var result = child.Step();
        if (result == ResultType.Running)
        {
            _runningNode |= 1 << child.NodeIndex;
        }

        return result;
    }

    /// <summary>Steps the children in order and tells whether one ended the walk by answering <paramref name="stop"/>.</summary>
    protected bool StepUntil(ResultType stop)
    {
        foreach (var child in Children)
        {
            if (StepAndMark(child) == stop)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Steps every child and answers the last one's result; Fail without children.</summary>
    protected ResultType StepAll()
    {
        var last = ResultType.Fail;
        foreach (var child in Children)
        {
            last = StepAndMark(child);
        }

        return last;
    }
}
