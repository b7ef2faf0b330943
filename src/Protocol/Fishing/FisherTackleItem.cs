namespace Protocol;

/// <summary>A piece of an angler's tackle.</summary>
public sealed record FisherTackleItem(int PropId, int PropLevel);
