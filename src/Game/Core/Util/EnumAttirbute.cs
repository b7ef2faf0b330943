namespace Game.Core;

/// <summary>The display name of an enumeration member.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EnumAttirbute(string name) : Attribute
{
    public string Name { get; } = name;
}
