namespace Game.Union;

public sealed partial class RTSUnionData : ArchivesModelBase
{
    /// <summary>When the player last changed the notice, in UTC seconds.</summary>
    public partial long ModifyNoticeStamps { get; set; }

    public partial RTSUnionBoss BossData { get; set; }

    public partial RTSUnionBossReport BossReport { get; set; }
}
