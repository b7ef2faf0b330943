namespace BehaviorTree;

/// <summary>A sub-tree that chooses on every entry which tree to run, and keeps the trees it built last.</summary>
public abstract class NodeSubTreeDynamicAB(LoadConfigInfoEvent findTree) : NodeSubTree
{
    private const int CacheCount = 30;

    private readonly OrderedDictionary<string, NodeBase?> _built = [];
    private ConditionCheck _environment = new();
    private string _subTreeConfig = "";
    private bool _needLoadConfig;

    public override void Configure(NodeValue record, ConditionCheck environment) => _environment = environment;

    /// <summary>Decides which tree runs next by calling <see cref="SetSubTreeConfig"/>.</summary>
    protected abstract void CalculateNewSubTree();

    /// <summary>Hands the nodes of a newly built tree their owner.</summary>
    protected abstract void TreeSetOwner(NodeBase root);

    protected void SetSubTreeConfig(string name)
    {
        if (name.Length > 0)
        {
            _needLoadConfig |= name != _subTreeConfig || Children.Length == 0;
            _subTreeConfig = name;
        }
    }

    protected override void OnEnter()
    {
        CalculateNewSubTree();
        if (!_needLoadConfig)
        {
            return;
        }

        _needLoadConfig = false;
        ClearChild();
        if (GetDynamicTree(_subTreeConfig) is { } root)
        {
            AddNode(root);
        }
    }

    private NodeBase? GetDynamicTree(string name)
    {
        if (_built.TryGetValue(name, out var root))
        {
            return root;
        }

        root = BehaviorAnalysis.GetInstance().Analysis(EntityId, findTree(name), _environment);
        if (root is not null)
        {
            TreeSetOwner(root);
        }

        _built.Add(name, root);
        if (_built.Count > CacheCount)
        {
            _built.RemoveAt(0);
        }

        return root;
    }
}
