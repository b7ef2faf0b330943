namespace BehaviorTree;

/// <summary>A composite that has at most one running child and comes back to it on the next tick.</summary>
public abstract class NodeResuming(NODE_TYPE nodeType) : NodeComposite(nodeType)
{
    protected NodeBase? LastRunningNode { get; set; }

    protected override void OnExit()
    {
        LastRunningNode?.ForceExit();
        LastRunningNode = null;
    }

    protected ResultType StepAndRemember(NodeBase child)
    {
        var result = child.Step();
        LastRunningNode = result == ResultType.Running ? child : null;
        return result;
    }

    /// <summary>Steps the children in order, from the running one on, for as long as they answer <paramref name="goOn"/>.</summary>
    protected ResultType StepInOrder(ResultType goOn)
    {
        var result = ResultType.Fail;
        for (var i = LastRunningNode?.NodeIndex ?? 0; i < Children.Length; i++)
        {
            result = StepAndRemember(Children[i]);
            if (result != goOn)
            {
                break;
            }
        }

        return result;
    }
}
