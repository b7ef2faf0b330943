namespace Server.Api;

/// <summary>The name under which an <see cref="IGameApi"/> is served.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ApiAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
