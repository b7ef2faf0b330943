namespace Game.Social;

/// <summary>The reply of "getbroadcastmessage": the newest news of anybody.</summary>
public sealed class BroadcastPbClass
{
    public required int Result { get; set; }
    public int MaxMessageId { get; set; }
    public string? Message { get; set; }
    public string? Param { get; set; }
    public ServerRank? PlayerInfo { get; set; }
}
