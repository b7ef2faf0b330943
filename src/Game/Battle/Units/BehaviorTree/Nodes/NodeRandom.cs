namespace BehaviorTree;

/// <summary>Steps its children in a drawn order for as long as they answer <paramref name="goOn"/>.</summary>
public abstract class NodeRandom(NODE_TYPE nodeType, ResultType goOn) : NodeResuming(nodeType)
{
    private BehaviorRandom? _pool;

    // Made on first use, when the children are complete.
    protected BehaviorRandom Pool => _pool ??= new BehaviorRandom(Children.Length);

    public override ResultType Execute()
    {
        var result = ResultType.Fail;
        for (var attempt = 0; attempt < Children.Length; attempt++)
        {
            result = StepAndRemember(LastRunningNode ?? Children[GetRandom()]);
            if (result != goOn)
            {
                break;
            }
        }

        return result;
    }

    protected virtual int GetRandom() => Pool.GetRandom();

    protected override void OnEnter() => Pool.Init();
}
