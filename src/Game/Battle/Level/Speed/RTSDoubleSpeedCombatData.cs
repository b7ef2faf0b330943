namespace Game.Battle;

public sealed partial class RTSDoubleSpeedCombatData : ArchivesModelBase
{
    /// <summary>When the running double speed began, in local seconds; 0 when none runs.</summary>
    public partial long InForceTime { get; set; }

    /// <summary>1 while the next double speed is free, -1 afterwards.</summary>
    public partial int FreeTimes { get; set; } = 1;
}
