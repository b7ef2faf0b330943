using System.Text.Json.Serialization;

namespace BehaviorTree;

/// <summary>One behaviour tree as data, shared read-only by every unit that runs it.</summary>
public sealed class BehaviorTreeData
{
    public string fileName { get; set; } = "";

    /// <summary>Negative for an empty tree.</summary>
    public int rootNodeId { get; set; } = -1;

    public List<NodeValue> nodeList { get; set; } = [];

    /// <summary>The environment parameters with their starting values.</summary>
    public List<NodeParameter> parameterList { get; set; } = [];

    [JsonIgnore]
    public Dictionary<int, NodeValue> nodeDic { get; } = [];

    /// <summary>Fills <see cref="nodeDic"/>; two nodes of one id raise an <see cref="ArgumentException"/>.</summary>
    public void IndexNodes()
    {
        nodeDic.Clear();
        foreach (var node in nodeList)
        {
            nodeDic.Add(node.id, node);
        }
    }
}
