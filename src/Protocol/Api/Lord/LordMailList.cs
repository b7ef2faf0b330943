namespace Protocol;

/// <summary>The reply of "lordfightrecord".</summary>
public sealed class LordMailList
{
    /// <summary>Left out when there are none.</summary>
    public List<LordMailData> Record { get; set; } = [];
}
