namespace Protocol;

/// <summary>The reply of "activeinfo": what the server has scheduled, and the ended runs that the player has yet to clear.</summary>
public sealed record ActiveResp
{
    public required long NowTimeStamp { get; init; }

    public required ActiveData[] ActiveInfo { get; init; } = [];

    public required int[] ExpireActive { get; init; } = [];
}
