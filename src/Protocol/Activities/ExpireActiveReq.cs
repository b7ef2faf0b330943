namespace Protocol;

/// <summary>The field "expireActive" of "clearactive".</summary>
public sealed record ExpireActiveReq(int[] ExpireActive);
