namespace Server.Unions;

/// <summary>How a union stands with today's bosses, who come one after another, and with the limited one.</summary>
public sealed class UnionBosses
{
    public long Day { get; set; }
    public int BossId { get; set; }
    public long Shield { get; set; }
    public long LimitShield { get; set; }
    public long LimitStartTime { get; set; }
    public int SignExp { get; set; }
    public long DoubleSignUntil { get; set; }
    public List<string> Sponsors { get; } = [];

    /// <summary>Tells one day's bosses, or one call of the limited boss, from the next.</summary>
    public long RunOf(bool limitBoss) => limitBoss ? LimitStartTime : Day;

    public bool IsLimitRunning(long now) => LimitShield > 0 && now < LimitStartTime + UnionRules.LimitBossSeconds;
}
