namespace BehaviorTree;

/// <summary>The environment of one running tree: named values that the game writes and conditions compare.</summary>
public sealed class ConditionCheck
{
    private readonly Dictionary<string, NodeParameter> _environment = [];

    /// <summary>Adds the parameter unless its name is taken.</summary>
    public void AddParameter(NodeParameter parameter) => _environment.TryAdd(parameter.parameterName, parameter);

    public void SetParameter(string name, bool value) => FindOrAdd(name, ParameterType.Bool).boolValue = value;

    public void SetParameter(string name, float value) => FindOrAdd(name, ParameterType.Float).floatValue = value;

    public void SetParameter(string name, int value) => FindOrAdd(name, ParameterType.Int).intValue = value;

    public void SetParameter(string name, long value) => FindOrAdd(name, ParameterType.Long).longValue = value;

    public void SetParameter(string name, string value) => FindOrAdd(name, ParameterType.String).stringValue = value;

    public NodeParameter? GetNodeParametere(string name) => _environment.GetValueOrDefault(name);

    /// <summary>Whether one comparison holds; it never does against a missing parameter or one of another type.</summary>
    public bool Condition(NodeParameter comparison) =>
        _environment.TryGetValue(comparison.parameterName, out var current)
        && current.parameterType == comparison.parameterType
        && (ParameterCompareTool.Compare(current, comparison) & comparison.compare) != 0;

    public bool ConditionAllAnd(ReadOnlySpan<NodeParameter> comparisons)
    {
        foreach (var comparison in comparisons)
        {
            if (!Condition(comparison))
            {
                return false;
            }
        }

        return true;
    }

    /// <summary>Whether any group holds; a condition without groups holds.</summary>
    public bool Condition(ConditionParameter condition)
    {
        foreach (var group in condition.groupList)
        {
            if (ConditionAllAnd(group))
            {
                return true;
            }
        }

        return condition.groupList.Length == 0;
    }

    private NodeParameter FindOrAdd(string name, ParameterType type)
    {
        if (!_environment.TryGetValue(name, out var parameter))
        {
            parameter = new NodeParameter { parameterName = name, parameterType = type };
            _environment.Add(name, parameter);
        }

        return parameter;
    }
}
