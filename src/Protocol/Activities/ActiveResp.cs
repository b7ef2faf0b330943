namespace Protocol;

/// <summary>The reply of "activeinfo": what the server has scheduled, and the ended runs that the player has yet to clear.</summary>
public sealed record ActiveResp(long NowTimeStamp, ActiveData[] ActiveInfo, int[] ExpireActive);
