namespace BehaviorTree;

/// <summary>Keeps running until a child gives the desired answer, and then succeeds.</summary>
public abstract class NodeDecoratorUntil(NODE_TYPE nodeType, ResultType desiredResult) : NodeConcurrent(nodeType)
{
    public override ResultType Execute() => StepUntil(desiredResult) ? ResultType.Success : ResultType.Running;
}
