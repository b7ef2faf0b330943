/*
 * Saves six progress figures of the player in one archive model: five plain long counts, and the
 * rocket level as an RTSOperationData.
 */
namespace Game.Players;

public sealed partial class RTSPlayerSnapshot : ArchivesModelBase
{
    public partial long FarthestLevel { get; set; }
    public partial long RolesNum { get; set; }
    public partial long RemainsCount { get; set; }
    public partial long MiningDepth { get; set; }
    public partial RTSOperationData RocketLevelID { get; set; }
    public partial long ActivityThemeNum { get; set; }
}
