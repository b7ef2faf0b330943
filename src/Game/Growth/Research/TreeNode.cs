namespace Game.Growth;

/// <summary>What a gear of a <see cref="ResearchTree"/> shows. A negative top level means that it has none.</summary>
public sealed record TreeNode(
    int ID, int Line, IReadOnlyList<int> Parents, string Icon, int Level, int MaxLevel, bool IsLocked, bool IsAffordable)
{
    public bool IsComplete => MaxLevel > 0 && Level >= MaxLevel;
}
