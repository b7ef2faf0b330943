namespace Game.Rewards;

/// <summary>The merges of one upgrade, in order.</summary>
public sealed class UIPropMergeModel(IReadOnlyList<PropMerge> mergeResult) : UIModel
{
    public IReadOnlyList<PropMerge> mergeResult { get; } = mergeResult;
}
