namespace BehaviorTree;

/// <summary>A named value: an environment parameter, a comparison or an action's setting. Only the field of its type counts.</summary>
public sealed class NodeParameter
{
    public ParameterType parameterType { get; set; }

    public string parameterName { get; set; } = "";

    public int intValue { get; set; }

    public long longValue { get; set; }

    public float floatValue { get; set; }

    public bool boolValue { get; set; }

    public string stringValue { get; set; } = "";

    /// <summary>For a comparison: the relations of which one must hold.</summary>
    public ParameterCompare compare { get; set; }

    public NodeParameter Clone() => (NodeParameter)MemberwiseClone();
}
