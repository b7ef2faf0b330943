namespace Protocol;

/// <summary>The reply of "lordturnin".</summary>
public sealed class LordTurninResponse
{
    public required int Result { get; set; }
}
