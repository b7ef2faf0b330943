namespace Protocol;

/// <summary>One player as the lord feature sees them.</summary>
public sealed class SlavePlayerInfo : PvpPlayer
{
    /// <summary>The first hero of their team.</summary>
    public int LeaderId { get; set; }

    public int StageId { get; set; }

    /// <summary>All the gold that they have paid as tribute.</summary>
    public FightData TotalCoin { get; set; } = new();

    /// <summary>What they offer for their rescue.</summary>
    public int HelpDiamond { get; set; }

    /// <summary>0 for somebody who has never asked for help.</summary>
    public long SendHelpTime { get; set; }

    /// <summary>Until when they cannot be conquered.</summary>
    public long ProtectTime { get; set; }

    /// <summary>Empty for somebody who serves nobody.</summary>
    public string LordUid { get; set; } = "";

    public FightData? LordPower { get; set; }

    public string? LordName { get; set; }

    /// <summary>Earned by rescuing others.</summary>
    public long Love { get; set; }
}
