/*
 * One level's last scored run, which LevelRecordProxy replaces whole on each write.
 */
namespace Game.Battle;

public sealed partial class RTSLevelRecordItem : ArchivesModelBase
{
    public partial int LevelID { get; set; }
    public partial RTSOperationData Record { get; set; }
    public partial int TreasureCount { get; set; }
}
