namespace Protocol;

/// <summary>One player in a room's standings.</summary>
public sealed class StarryBaseRank : HeadInfo
{
    public string Uid { get; set; } = "";
    public FightData? FightPower { get; set; }
    public int Score { get; set; }
}
