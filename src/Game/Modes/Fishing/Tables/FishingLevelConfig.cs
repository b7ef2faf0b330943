namespace Game.Modes.Fishing;

/// <summary>A pond: what lives there, how far it is, what opens it and how it looks.</summary>
[Table("fish_level")]
public sealed record FishingLevelConfig(
    int ID, [Field("AllFish")] int[] Fishes, int PreviousLevelID, [Field("FishUnlock")] int[] FishPondUnlockIDs,
    [Field("FishGroundBG")] string FishPondAsset, [Field("FishGroundName")] string FishPondNameKey, int Distance,
    int Pass_Reward, [Field("Pass_key")] string Pass_Purchase_key, int Level_Value_1, int Level_Value_2, int Level_Value_3,
    int[] Condition, string Shallows, string Depths)
{
    public float FishPondConstantMin => Level_Value_1 / 100f;

    public float FishPondConstantMax => Level_Value_2 / 100f;

    public float FishPondConstant => Level_Value_3 / 100f;

    public string Name => Localization.Format(FishPondNameKey);

    public IEnumerable<FishingItemTableData> Items => Fishes.Select(FishingItemTableData.Get);

    /// <summary>The lowest tier of a piece of tackle that is advised here.</summary>
    public int GetCondition(TackleType type) => (int)type <= Condition.Length ? Condition[(int)type - 1] : 1;
}
