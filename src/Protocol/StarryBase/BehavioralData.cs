namespace Protocol;

/// <summary>A theft or a seize that a holder has suffered from the player named.</summary>
public sealed record BehavioralData(
    long TimeStamp, string UserID, eStarryBaseResultType Result, int StarID, int LostToken, StoryReport? Story);
