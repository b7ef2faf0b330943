namespace BehaviorTree;

/// <summary>The names of a condition's comparisons that must hold together.</summary>
public sealed class ConditionGroup
{
    public List<string> parameterList { get; set; } = [];
}
