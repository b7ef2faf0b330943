namespace Game.Modes.Fishing;

/// <summary>A page of the book, and the bonus for having caught all that is on it.</summary>
[Table("fish_illustration_group")]
public sealed record FishingIllustrationConfig(
    int ID, [Field("Name")] string NameKey, [Field("Items")] int[] ItemIDs, string Attribute, float Value, string Key, int IsPercent)
{
    public FishItemAttribute Bonus => new(AttributeParametersMark.First(Attribute), Value, Key, IsInt: IsPercent != 1);

    public bool IsUnlock => ItemIDs.All(FishingIllustrationProxy.GetInstance().HasItem);
}
