namespace BehaviorTree;

/// <summary>The registry of node kinds: every concrete node class of the game, under its class name.</summary>
public sealed class BehaviorConfigNode
{
    private readonly Dictionary<string, Type> _nodeDic = [];

    public BehaviorConfigNode(IEnumerable<Type> types)
    {
        foreach (var type in types)
        {
            if (!type.IsAbstract && type.IsSubclassOf(typeof(NodeBase)) && type.GetConstructor(Type.EmptyTypes) is not null)
            {
                _nodeDic[type.Name] = type;
            }
        }
    }

    public static BehaviorConfigNode Instance { get; } = new(AssemblyIndex.ClassesBelow(typeof(NodeBase)));

    /// <summary>A new node of that kind, or null for a name that is not registered.</summary>
    public NodeBase? GetNode(string identificationName) =>
        _nodeDic.TryGetValue(identificationName, out var type) ? (NodeBase?)Activator.CreateInstance(type) : null;
}
