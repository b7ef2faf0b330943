namespace BehaviorTree;

/// <summary>A live node. An activation is one <see cref="OnEnter"/>, one or more ticks, and one <see cref="OnExit"/>.</summary>
public abstract class NodeBase(NODE_TYPE nodeType)
{
    public NODE_TYPE NodeType { get; } = nodeType;

    /// <summary>The position among its parent's children.</summary>
    public int NodeIndex { get; internal set; }

    public int NodeId { get; internal set; }

    public int EntityId { get; internal set; }

    public int Priority { get; set; } = 1;

    public NODE_STATUS Status { get; private set; }

    /// <summary>Runs one tick, entering the node first and leaving it afterwards where that is due.</summary>
    public ResultType Step()
    {
        Preposition();
        var result = Execute();
        Postposition(result);
        return result;
    }

    /// <summary>Ends the node from outside, along with whatever runs below it.</summary>
    public void ForceExit() => Postposition(ResultType.Fail);

    public abstract ResultType Execute();

    /// <summary>Takes the node's own settings from its record when the tree is built.</summary>
    public virtual void Configure(NodeValue record, ConditionCheck environment)
    {
    }

    protected virtual void OnEnter()
    {
    }

    protected virtual void OnExit()
    {
    }

    protected static ResultType ResultOf(bool success) => success ? ResultType.Success : ResultType.Fail;

    private void Preposition()
    {
        if (Status == NODE_STATUS.READY)
        {
            Status = NODE_STATUS.RUNNING;
            OnEnter();
        }
    }

    private void Postposition(ResultType result)
    {
        if (result != ResultType.Running)
        {
            Status = NODE_STATUS.READY;
            OnExit();
        }
    }
}
