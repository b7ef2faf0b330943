namespace Protocol;

/// <summary>The reply of "conquerablelist" and of "seekhelplist".</summary>
public sealed class LordPlayerList
{
    public int Result { get; set; } = ApiResult.Success;

    public List<SlavePlayerInfo> LordInfo { get; set; } = [];
}
