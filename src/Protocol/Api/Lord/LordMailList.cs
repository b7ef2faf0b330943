namespace Protocol;

/// <summary>The reply of "lordfightrecord".</summary>
public sealed class LordMailList
{
    public List<LordMailData> Record { get; set; } = [];
}
