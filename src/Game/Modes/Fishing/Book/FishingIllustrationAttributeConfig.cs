namespace Game.Modes.Fishing;

/// <summary>A bonus of the book.</summary>
public sealed record FishingIllustrationAttributeConfig(string Attribute, float Value, bool IsPercent, string NameKey = "")
{
    public AttributeParametersMark Mark { get; } = AttributeParametersMark.First(Attribute);

    public override string ToString() =>
        $"{Localization.Format(NameKey)} {new FishItemAttribute(Mark, Value, NameKey, IsInt: !IsPercent).Format(Value)}";
}
