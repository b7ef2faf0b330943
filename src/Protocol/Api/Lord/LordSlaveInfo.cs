namespace Protocol;

/// <summary>The reply of "slavelist": a player, their lord and their slaves.</summary>
public sealed class LordSlaveInfo
{
    public required int Result { get; set; }

    public SlavePlayerInfo SelfInfo { get; set; } = new();

    public SlavePlayerInfo? LordInfo { get; set; }

    public List<SlavePlayerInfo> SlaveInfo { get; set; } = [];
}
