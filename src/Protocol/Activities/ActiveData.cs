namespace Protocol;

/// <summary>The starts of preview, play and cool-down of a scheduled activity, and its end, in server seconds.</summary>
public sealed record ActiveData(int ActiveId, long Start1, long Start2, long Start3, long EndTime);
