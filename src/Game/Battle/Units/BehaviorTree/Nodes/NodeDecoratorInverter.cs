namespace BehaviorTree;

/// <summary>Turns its last child's success into failure and the other way round.</summary>
public sealed class NodeDecoratorInverter() : NodeConcurrent(NODE_TYPE.DECORATOR_INVERTER)
{
    public override ResultType Execute()
    {
        var result = StepAll();
        return result == ResultType.Running ? result : ResultOf(result == ResultType.Fail);
    }
}
