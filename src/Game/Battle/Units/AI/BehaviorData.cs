using System.Text.Json;
using BehaviorTree;

namespace Game.Battle;

/// <summary>All behaviour trees by name.</summary>
[BinaryTable(FileName)]
public sealed class BehaviorData : IDataCenterLoader
{
    public const string FileName = "behavior_tree_config.bytes";

    private readonly Dictionary<string, BehaviorTreeData> _behaviorDic = [];

    public IEnumerable<BehaviorTreeData> Trees => _behaviorDic.Values;

    public void LoadData(byte[] loadByteData) =>
        BehaviorAnalysisBin.AnalysisData(loadByteData, block => Add(JsonSerializer.Deserialize<BehaviorTreeData>(block) ?? new()));

    /// <summary>Stores a tree in place of any earlier one of its name.</summary>
    public void Add(BehaviorTreeData tree)
    {
        tree.IndexNodes();
        _behaviorDic[tree.fileName] = tree;
    }

    public BehaviorTreeData? GetBehaviorInfo(string name) => _behaviorDic.GetValueOrDefault(name);
}
