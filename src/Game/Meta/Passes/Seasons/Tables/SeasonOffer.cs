namespace Game.Meta;

/// <summary>A product of a season with the words that praise it.</summary>
public sealed record SeasonOffer(VipEnum Type, string Product, string TitleKey, string[] PerkKeys)
{
    public bool BringsLevels { get; init; }

    /// <summary>A drop that comes with the product; 0 for none.</summary>
    public int DropID { get; init; }

    /// <summary>A toy that waits on the first level.</summary>
    public PassPrize? Toy { get; init; }
}
