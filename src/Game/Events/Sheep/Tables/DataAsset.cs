namespace Game.Events.Sheep;

/// <summary>The file of a heap. Its cards are listed in an order in which the heap can be cleared.</summary>
public sealed record DataAsset(CardAsset[] cards);
