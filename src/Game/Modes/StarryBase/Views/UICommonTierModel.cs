namespace Game.Modes.StarryBase;

/// <summary>The ladder of tiers from the top, and the promotion to show on it, if there was one.</summary>
public sealed class UICommonTierModel(List<UICommonTierModel.ItemData> itemDataList) : UIModel
{
    public List<ItemData> itemDataList { get; } = itemDataList;

    public int oldTier { get; set; }

    public int currentTier { get; set; }

    public Action? OnCloseCB { get; set; }

    public sealed record ItemData(int id, string iconAsset, string namekey, bool isCurrentTier, bool isPassed, bool isBest);
}
