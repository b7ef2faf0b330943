namespace Protocol;

/// <summary>A fish of an angler's aquarium; its length is in centimetres, and tag 1 is a king.</summary>
public sealed record FishBowlData(int PropId, double Length, int Tag);
