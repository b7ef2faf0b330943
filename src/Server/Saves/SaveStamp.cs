namespace Server.Saves;

/// <summary>Names one stored save. Versions begin anew after a deletion, so the time is part of the name.</summary>
public readonly record struct SaveStamp(long UserId, long Version, long StoredAt);
