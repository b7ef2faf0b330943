namespace BehaviorTree;

/// <summary>Steps its children once and gives a fixed answer, which cuts off a child that is still running.</summary>
public abstract class NodeDecoratorReturnConst(NODE_TYPE nodeType, ResultType constResult) : NodeConcurrent(nodeType)
{
    public override ResultType Execute()
    {
        StepAll();
        return constResult;
    }
}
