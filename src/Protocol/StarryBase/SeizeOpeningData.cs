namespace Protocol;

/// <summary>The season that runs, or else the next; times are UTC seconds.</summary>
public sealed record SeizeOpeningData(int ConfigId, long Start, long End, bool IsActive);
