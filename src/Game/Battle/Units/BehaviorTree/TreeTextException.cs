namespace BehaviorTree;

/// <summary>A line of a tree's text cannot be read.</summary>
public sealed class TreeTextException(int line, Exception cause) : Exception(cause.Message, cause)
{
    /// <summary>Counted from 1.</summary>
    public int Line { get; } = line;
}
