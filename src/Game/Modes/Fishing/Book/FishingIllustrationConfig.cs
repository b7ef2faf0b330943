/// <summary>A page of the book.</summary>
[Table("fish_illustration_group")]
public sealed record FishingIllustrationConfig(int ID, [Field("Name")] string NameKey, [Field("Items")] int[] ItemIDs);
