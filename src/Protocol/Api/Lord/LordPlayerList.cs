namespace Protocol;

/// <summary>The reply of "conquerablelist" and of "seekhelplist".</summary>
public sealed class LordPlayerList
{
    public required int Result { get; set; }

    /// <summary>When the list was made.</summary>
    public long RefreshTimeStamp { get; set; }

    public List<SlavePlayerInfo> LordInfo { get; set; } = [];
}
