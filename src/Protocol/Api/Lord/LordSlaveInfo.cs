namespace Protocol;

/// <summary>The reply of "slavelist": a player, their lord and their slaves.</summary>
public sealed class LordSlaveInfo
{
    public int Result { get; set; } = ApiResult.Success;

    public SlavePlayerInfo SelfInfo { get; set; } = new();

    public SlavePlayerInfo? LordInfo { get; set; }

    public List<SlavePlayerInfo> SlaveInfo { get; set; } = [];
}
