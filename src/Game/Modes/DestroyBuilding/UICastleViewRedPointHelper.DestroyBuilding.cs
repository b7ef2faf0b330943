using Game.Modes.DestroyBuilding;

namespace Game.Home;

public static partial class UICastleViewRedPointHelper
{
    /// <summary>Whether the trial has not been visited today.</summary>
    public static bool DestroyBuildingHasPoint() =>
        SystemManagement.IsSystemOpen(SystemIds.DestroyBuilding) && DestroyBuildingSystem.GetInstance().GetCurData().dayFirstRed;
}
