namespace Game.Union;

/// <summary>The last fight against a union boss, for as long as the server has not answered its report.</summary>
public sealed partial class RTSUnionBossReport : ArchivesModelBase
{
    /// <summary>The daily boss that was up; 0 when nothing is owed.</summary>
    public partial int BossID { get; set; }

    /// <summary>By which the server knows a report that it has had already.</summary>
    public partial long Key { get; set; }

    public partial bool IsLimitBoss { get; set; }

    public partial float DamageNumber { get; set; }

    public partial int DamagePower { get; set; }
}
