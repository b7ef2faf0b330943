namespace Game.Services;

/// <summary>A network's answer to a request for a bid: its offer, or why it makes none.</summary>
public sealed record AdBid(object? Response, string? Error);
