namespace Game.Assets;

/// <summary>Knows the named nodes of object templates, so that the parts of an instance can be used before it arrives.</summary>
public sealed class PrefabTreeManager : SingletonObject<PrefabTreeManager>
{
    private readonly Dictionary<string, Node> _trees = [];
    private readonly Queue<(Node Node, AsyncTransform Transform)> _traversalQueue = [];

    public void LoadTrees(IEnumerable<PrefabTreeEntry> entries)
    {
        foreach (var entry in entries)
        {
            if (BuildTree(entry) is { } root)
            {
                _trees[Path.GetFileNameWithoutExtension(entry.Path)] = root;
            }
            else
            {
                Log.Error($"The nodes of {entry.Path} are no tree, so its parts can only be used once an instance is there.");
            }
        }
    }

    /// <summary>Gives an awaited instance its children, level by level.</summary>
    public void BuildAgo(AsyncGameObject ago)
    {
        if (ago is not { createType: AgoCreateType.Asset, isDone: false } || !_trees.TryGetValue(ago.prefabName, out var root))
        {
            return;
        }

        _traversalQueue.Clear();
        _traversalQueue.Enqueue((root, ago.transform));
        while (_traversalQueue.TryDequeue(out var place))
        {
            foreach (var child in place.Node.Children)
            {
                var part = AgoManager.GetInstance().GetOrCreateChild(place.Transform, child.Name)!;
                _traversalQueue.Enqueue((child, part.transform));
            }
        }
    }

    // Without a parent for the root and with at most one for the others, nothing below the root can lead back to it.
    private static Node? BuildTree(PrefabTreeEntry entry)
    {
        var nodes = Array.ConvertAll(entry.Nodes, name => new Node(name));
        var hasParent = new bool[nodes.Length];
        foreach (var (parent, child) in entry.Edges)
        {
            if (parent < 0 || parent >= nodes.Length || child <= 0 || child >= nodes.Length || hasParent[child])
            {
                return null;
            }

            hasParent[child] = true;
            nodes[parent].Children.Add(nodes[child]);
        }

        return nodes.FirstOrDefault();
    }

    private sealed record Node(string Name)
    {
        public List<Node> Children { get; } = [];
    }
}
