/*
 * Keeps children in the order they were added. AddNode sets NodeIndex to the array position, which
 * resuming and the running marks rely on.
 */
namespace BehaviorTree;

/// <summary>A node with children.</summary>
public abstract class NodeComposite(NODE_TYPE nodeType) : NodeBase(nodeType)
{
    protected NodeBase[] Children { get; private set; } = [];

    public void AddNode(NodeBase node)
    {
        node.NodeIndex = Children.Length;
        Children = [.. Children, node];
    }

    public IReadOnlyList<NodeBase> GetChilds() => Children;

    protected void ClearChild() => Children = [];
}
