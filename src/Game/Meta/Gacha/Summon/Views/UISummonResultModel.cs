namespace Game.Meta;

/// <summary>What one summon has granted, in draw order.</summary>
public sealed class UISummonResultModel(int propType, int levelBefore) : UIModel
{
    public int summonPropType { get; } = propType;

    /// <summary>The summon level whose odds were used.</summary>
    public int LevelBefore { get; } = levelBefore;

    public List<int> idList { get; init; } = [];

    public List<(int ToyID, int Quality)> id_qualityList { get; } = [];

    /// <summary>The props that the player did not own before.</summary>
    public HashSet<int> NewIDs { get; init; } = [];

    public int count => idList.Count + id_qualityList.Count;

    /// <summary>Only the first copy of a new prop is marked as new.</summary>
    public RewardLook LookAt(int index) => idList.Count == 0
        ? RewardLook.OfToy(id_qualityList[index].ToyID, id_qualityList[index].Quality)
        : RewardLook.OfCard(new DropResultItem(DropContentItemType.Item, idList[index], 0)) with
        {
            IsNew = NewIDs.Contains(idList[index]) && idList.IndexOf(idList[index]) == index,
        };
}
