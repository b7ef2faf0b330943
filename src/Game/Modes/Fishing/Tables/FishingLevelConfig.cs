namespace Game.Modes.Fishing;

/// <summary>A pond: what lives there, how far it is, what opens it and how it looks.</summary>
public sealed record FishingLevelConfig(
    int ID, int[] Fishes, Dictionary<FishingGroup, List<int>> AutoPlayFishes, int[] Condition, int PreviousLevelID,
    int[] FishPondUnlockIDs, string FishPondPreviewAsset, string FishPondAsset, string FishPondNameKey, int Distance,
    int Pass_Reward, string Pass_Purchase_key, float FishPondConstantMax, float FishPondConstantMin, float FishPondConstant,
    string Shallows, string Depths)
{
    private const int OutOfReach = 999;

    public string Name => Localization.Format(FishPondNameKey);

    public IEnumerable<FishingItemTableData> Items => Fishes.Select(FishingItemTableData.Get);

    /// <summary>The lowest tier of a piece of tackle that is advised here.</summary>
    public int GetCondition(TackleType type) => (int)type <= Condition.Length ? Condition[(int)type - 1] : OutOfReach;
}
