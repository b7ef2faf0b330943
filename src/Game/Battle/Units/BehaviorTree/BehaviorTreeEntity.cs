namespace BehaviorTree;

/// <summary>One running tree with its own nodes and environment. Without data it has no root and does nothing.</summary>
public sealed class BehaviorTreeEntity
{
    public BehaviorTreeEntity(BehaviorTreeData? data) => RootNode = BehaviorAnalysis.GetInstance().Analysis(data, ConditionCheck);

    public NodeBase? RootNode { get; private set; }

    public ConditionCheck ConditionCheck { get; } = new();

    public int EntityId => RootNode?.EntityId ?? 0;

    public void Execute() => RootNode?.Step();

    /// <summary>Ends whatever is running; the next tick starts afresh.</summary>
    public void Exit() => RootNode?.ForceExit();

    public void Release()
    {
        Exit();
        RootNode = null;
    }
}
