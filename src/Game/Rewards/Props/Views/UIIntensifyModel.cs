namespace Game.Rewards;

/// <summary>The props that one upgrade raised, in order.</summary>
public sealed class UIIntensifyModel(IReadOnlyList<PropUpgrade> dataList) : UIModel
{
    public IReadOnlyList<PropUpgrade> dataList { get; } = dataList;
}
