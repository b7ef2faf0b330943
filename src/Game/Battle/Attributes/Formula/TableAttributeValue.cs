namespace Game.Battle;

/// <summary>An attribute cell of a table row with the number of its value cell.</summary>
public sealed record TableAttributeValue(AttributeParametersMark Mark, float Value);
