namespace Server.Unions;

/// <summary>One member, with their part in the fights against the bosses.</summary>
public sealed class UnionMember
{
    public long UserId { get; set; }
    public UnionJob Job { get; set; }
    public long LastTime { get; set; }
    public BossScore Daily { get; set; } = new();
    public BossScore Limit { get; set; } = new();
    public long SignTime { get; set; }
    public long VipSignTime { get; set; }
    public int SendLeaderTimes { get; set; }

    /// <summary>From an allowed attack to its report.</summary>
    public bool IsAttacking { get; set; }

    /// <summary>The boss run that the attack was allowed on.</summary>
    public long AttackedRun { get; set; }

    /// <summary>The daily boss that was up then.</summary>
    public int AttackedBoss { get; set; }

    public BossScore ScoreAt(bool limitBoss) => limitBoss ? Limit : Daily;
}
