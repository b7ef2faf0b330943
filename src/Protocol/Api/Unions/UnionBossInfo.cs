namespace Protocol;

/// <summary>The union's bosses as one member sees them. Times are UTC seconds.</summary>
public sealed class UnionBossInfo
{
    public int AttackTimes { get; set; }
    public int BossConfigID { get; set; }
    public long Shield { get; set; }

    /// <summary>The boss's full hit points.</summary>
    public FightData? BossHp { get; set; }

    public int AttackLimitTimes { get; set; }
    public int LimitBossConfigID { get; set; }
    public FightData? LimitBossHp { get; set; }
    public long LimitShield { get; set; }
    public long LimitBossStartTime { get; set; }
    public long SignTime { get; set; }
    public long VipSignTime { get; set; }
    public int SignExp { get; set; }
    public long VipSignUpExpEndTime { get; set; }
    public List<string> VipSignUpPlayerNames { get; set; } = [];
    public int SendLeaderTimes { get; set; }
}
