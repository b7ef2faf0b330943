namespace BehaviorTree;

/// <summary>A leaf that answers a question within one tick.</summary>
public abstract class NodeCondition() : NodeBase(NODE_TYPE.CONDITION)
{
    public sealed override ResultType Execute() => ResultOf(Condition());

    protected abstract bool Condition();
}
