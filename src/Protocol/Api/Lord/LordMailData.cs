namespace Protocol;

/// <summary>One report of the lord mail box. Everybody involved gets the same one and reads it from their own side.</summary>
public sealed class LordMailData
{
    public const string Nobody = "-1";

    public string MailId { get; set; } = "";

    /// <summary>Who acted.</summary>
    public string AttackUid { get; set; } = "";

    /// <summary>Whom it was about.</summary>
    public string TargetUid { get; set; } = "";

    /// <summary>The target's lord, if it was they who had to fight.</summary>
    public string BeAttackUid { get; set; } = Nobody;

    public string? AttackName { get; set; }

    public string? TargetName { get; set; }

    public string? BeAttackName { get; set; }

    public LordOperation LordOperateType { get; set; }

    /// <summary>The one who acted won.</summary>
    public bool FightResult { get; set; }

    /// <summary>The other side's heroes.</summary>
    public List<RoleInfo>? RoleInfo { get; set; }

    public SlavePlayerInfo? BattleOtherInfo { get; set; }

    public long Time { get; set; }

    public bool Read { get; set; }

    public bool Received { get; set; }

    /// <summary>Below 1 for a mail without an attachment.</summary>
    public int CurrencyID { get; set; }

    public FightData? CurrencyCount { get; set; }

    public bool CouldReceive() => CurrencyID >= 1 && !Received;

    public bool CouldDelete() => CurrencyID >= 1 ? Received : Read;
}
