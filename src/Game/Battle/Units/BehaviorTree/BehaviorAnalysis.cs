/*
 * Turns tree records into linked nodes, depth first. Analysis copies the tree's parameters into
 * the environment and starts at the root; AnalysisNode makes and sets up one node; AddChildren
 * calls back into both for what hangs below it. All trees share this one instance, and with it the
 * path of ancestors, the reported faults and the id counter.
 */
namespace BehaviorTree;

/// <summary>Builds live nodes from tree data. A faulty branch is logged once and left out.</summary>
public sealed class BehaviorAnalysis : SingletonObject<BehaviorAnalysis>
{
    /// <summary>
    /// The records from the outermost root down to the present one, across config sub-trees too;
    /// meeting one of them again would mean endless recursion.
    /// </summary>
    private readonly HashSet<NodeValue> _ancestors = [];
    private readonly HashSet<NodeValue> _reported = [];
    private LoadConfigInfoEvent? _loadConfigInfoEvent;
    private int _entityId;

    public BehaviorConfigNode Registry { get; set; } = BehaviorConfigNode.Instance;

    /// <summary>Installs the lookup for the trees that CONFIG sub-trees name; without it they keep only their own children.</summary>
    public void SetLoadConfigEvent(LoadConfigInfoEvent hook) => _loadConfigInfoEvent = hook;

    public NodeBase? Analysis(BehaviorTreeData? data, ConditionCheck check) => Analysis(++_entityId, data, check);

    public NodeBase? Analysis(int entityId, BehaviorTreeData? data, ConditionCheck check)
    {
        if (data is null || data.rootNodeId < 0)
        {
            return null;
        }

        foreach (var parameter in data.parameterList)
        {
            // A clone keeps the run's writes out of the tree data. AddParameter keeps the first of
            // a name, so an outer tree's value wins over a sub-tree's.
            check.AddParameter(parameter.Clone());
        }

        return AnalysisNode(entityId, data, data.rootNodeId, check);
    }

    private NodeBase? AnalysisNode(int entityId, BehaviorTreeData data, int nodeId, ConditionCheck check)
    {
        if (!data.nodeDic.TryGetValue(nodeId, out var record))
        {
            return null;
        }

        var node = Registry.GetNode(record.identificationName);
        if (node is null || node.NodeType != record.NodeType)
        {
            return LeaveOut(data, record, node is null ? "is no registered kind" : $"is not of type {record.NodeType}");
        }

        if (!_ancestors.Add(record))
        {
            return LeaveOut(data, record, "lies below itself");
        }

        node.NodeId = record.id;
        node.EntityId = entityId;
        node.Priority = record.priority;
        node.Configure(record, check);
        if (node is NodeComposite composite)
        {
            AddChildren(composite, data, record, check);
        }

        // Only the path down counts, so a record may appear again under another parent once it has
        // left the set.
        _ancestors.Remove(record);
        return node;
    }

    private void AddChildren(NodeComposite parent, BehaviorTreeData data, NodeValue record, ConditionCheck check)
    {
        // The named tree's root becomes the first child, ahead of the record's own, and shares the
        // parent's entity id and environment.
        if (record is { NodeType: NODE_TYPE.SUB_TREE, subTreeType: SUB_TREE_TYPE.CONFIG }
            && Analysis(parent.EntityId, _loadConfigInfoEvent?.Invoke(record.subTreeConfig), check) is { } subTree)
        {
            parent.AddNode(subTree);
        }

        foreach (var childId in record.childNodeList)
        {
            if (AnalysisNode(parent.EntityId, data, childId, check) is { } child)
            {
                parent.AddNode(child);
            }
        }
    }

    private NodeBase? LeaveOut(BehaviorTreeData data, NodeValue record, string fault)
    {
        if (_reported.Add(record))
        {
            Log.Error($"Tree {data.fileName}: node {record.id} ({record.identificationName}) {fault} and is left out");
        }

        return null;
    }
}
