namespace Protocol;

/// <summary>The rivals on offer.</summary>
public sealed class ManorMatch_response
{
    public required int Result { get; set; }

    public ManorPlayer[] PlayerList { get; set; } = [];
}
