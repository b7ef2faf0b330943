namespace Protocol;

/// <summary>The reply of "lordfightrecord".</summary>
public sealed class LordMailList
{
    public required List<LordMailData> Record { get; set; } = [];
}
