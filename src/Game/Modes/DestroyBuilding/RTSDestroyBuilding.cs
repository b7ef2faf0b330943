/*
 * Holds the trial's saved records, keyed by weekday number, which equals the skyline's Id.
 */
namespace Game.Modes.DestroyBuilding;

public sealed partial class RTSDestroyBuilding : ArchivesModelBase
{
    public partial KwdDictionary<int, DestroyBuildingData> DestroyBuildingDatas { get; set; }
}
