namespace Game.Modes.Fishing;

/// <summary>One of the day's snacks, which are eaten in the order of their ids.</summary>
[Table("fish_blessing")]
public sealed record FishFoodRow(
    int ID, FishingAttribute FishAttributeID, float FishAttributeValue, int StackingTime, string FishBuffIcon, string FishBuffName)
{
    public FishingBonus Bonus => new(FishAttributeID, FishAttributeValue);

    /// <summary>What the snacks raise, in the order of the first one of each.</summary>
    public static IEnumerable<FishingAttribute> GetAttributes() => Rows<FishFoodRow>.All.Select(food => food.FishAttributeID).Distinct();
}
