namespace Game.Battle;

/// <summary>One edit of a field tree.</summary>
/// <param name="type">What to do.</param>
/// <param name="parameter1">The path of the node to edit.</param>
/// <param name="parameter2">The subtree to put in.</param>
/// <param name="parameter3">A value, a list joined by commas, or a second path.</param>
public sealed record Customization(CustomizationType type, string parameter1, FieldNode? parameter2 = null, string parameter3 = "")
{
    public override string ToString() =>
        $"CustomizationType={type}, parameter1={parameter1}, parameter2={parameter2?.Name}, parameter3={parameter3}";
}
