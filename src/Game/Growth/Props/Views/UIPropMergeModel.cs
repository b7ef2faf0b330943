namespace Game.Growth;

/// <summary>The merges of one upgrade, in order.</summary>
public sealed class UIPropMergeModel(IReadOnlyList<PropMerge> mergeResult) : UIModel
{
    public IReadOnlyList<PropMerge> mergeResult { get; } = mergeResult;

    /// <summary>The levels gained in the same go; they are shown when the merges have been seen.</summary>
    public IReadOnlyList<PropUpgrade> Upgrades { get; init; } = [];
}
