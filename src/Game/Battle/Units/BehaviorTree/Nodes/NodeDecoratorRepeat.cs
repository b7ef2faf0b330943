/*
 * Counts the ticks of one activation and answers Running until the configured number is reached.
 */
namespace BehaviorTree;

/// <summary>Steps its children on a set number of ticks, whatever they answer.</summary>
public sealed class NodeDecoratorRepeat() : NodeConcurrent(NODE_TYPE.DECORATOR_REPEAT)
{
    private const int WithoutEnd = -1;

    private int _repeatCount;
    private int _executeCount;

    public override void Configure(NodeValue record, ConditionCheck environment) => _repeatCount = record.repeatTimes;

    public override ResultType Execute()
    {
        _executeCount++;
        StepAll();
        // With a count of 3, two ticks answer Running and the third Success; a count of 0 or 1
        // ends on the first.
        return _repeatCount == WithoutEnd || _executeCount < _repeatCount ? ResultType.Running : ResultType.Success;
    }

    protected override void OnEnter()
    {
        // The base clears the running marks of the previous activation.
        base.OnEnter();
        _executeCount = 0;
    }
}
