namespace BehaviorTree;

/// <summary>A condition's groups with their names resolved to comparisons: an OR of ANDs.</summary>
public sealed class ConditionParameter(List<ConditionGroup> groups, List<NodeParameter> comparisons)
{
    public NodeParameter[][] groupList { get; } = [.. groups.Select(group => Resolve(group, comparisons))];

    private static NodeParameter[] Resolve(ConditionGroup group, List<NodeParameter> comparisons) =>
        [.. group.parameterList.SelectMany(name => comparisons.Where(comparison => comparison.parameterName == name))];
}
