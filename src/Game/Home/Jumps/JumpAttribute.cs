namespace Game.Home;

/// <summary>
/// Marks a feature's <c>static void Jump(object? args)</c> as the way into a system; it takes the place of a built-in one.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class JumpAttribute(string systemId) : Attribute
{
    public string SystemId => systemId;
}
