namespace Game.Meta;

/// <summary>A product as the store presents it, in the player's language and money.</summary>
public sealed record StoreListing(string Title, string PriceText, string CurrencyCode, decimal Price);
