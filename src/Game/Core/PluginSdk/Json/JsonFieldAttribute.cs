namespace VURUD.Util;

/// <summary>Gives a field or property another key in JSON; an empty name stands for the member's own in lower case.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class JsonFieldAttribute(string name = "") : Attribute
{
    public string Name { get; } = name;
}
