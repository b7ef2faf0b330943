namespace Game.Modes.Fishing;

/// <summary>A bonus that a fish gives from the aquarium, at its shortest length.</summary>
public sealed record FishItemAttribute(AttributeParametersMark Mark, float Number, string DescKey = "", bool IsInt = false)
{
    public string Format(float value) => IsInt ? $"{value:F2}" : $"+{ConvertUnitHelper.ConvertUnit(value * 100, 2)}%";
}
