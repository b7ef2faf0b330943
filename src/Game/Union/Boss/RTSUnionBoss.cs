namespace Game.Union;

/// <summary>Nothing writes these; they keep their place in the save.</summary>
public sealed partial class RTSUnionBoss : ArchivesModelBase
{
    public partial string AttackBoosId { get; set; } = "";
    public partial string AttackLimitBossID { get; set; } = "";
}
