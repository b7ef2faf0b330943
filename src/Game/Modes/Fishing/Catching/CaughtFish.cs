namespace Game.Modes.Fishing;

/// <summary>One catch, wherever it is; the length is in centimetres.</summary>
public readonly record struct CaughtFish(int Id, float Length = 0, int Tag = FishingConstant.FISHING_FISH_TAG_NONE)
{
    public FishingItemTableData Item => FishingItemTableData.Get(Id);

    public bool IsKing => Tag == FishingConstant.FISHING_FISH_TAG_KING;

    public string Name => IsKing ? Localization.Format("鱼王", Localization.Format(Item.Name)) : Localization.Format(Item.Name);

    public string LengthText => Length > 0 ? $"{Length:0.##}cm" : "";

    public RewardLook Look => new(Name, Item.UIIcon, Item.Quality, Length > 0 ? $"{Length:0.#}cm" : "", IsKing ? "fishing-crown" : "");

    /// <summary>What the restaurant pays before the angler's bonus.</summary>
    public int Pearls => !Item.IsFish || Item.LengthMax <= Item.LengthMin ? Item.Price
        : (int)MathF.Ceiling(Item.Price
            + (Item.Price * Item.Price_rate * Math.Max(Length - Item.Shortest, 1) / (Item.Longest - Item.Shortest)));

    /// <summary>What one of its bonuses is worth in the aquarium: twice the length gives twice as much.</summary>
    public float CalculateAttribute(FishItemAttribute attribute) => Math.Clamp(Length, Item.Shortest, Item.Longest) / Item.Shortest
        * attribute.Number * (IsKing ? FishBaseConfig.Float(FishParameter.KingAmplification) : 1);

    public string Describe(FishItemAttribute attribute) =>
        $"{Localization.Format(attribute.DescKey)} {attribute.Format(CalculateAttribute(attribute))}";
}
