namespace Protocol;

public sealed record Behavioral_Request(int TargetStarID);
