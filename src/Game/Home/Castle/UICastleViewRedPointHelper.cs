using Game.Modes.DestroyBuilding;

namespace Game.Home;

public static class UICastleViewRedPointHelper
{
    /// <summary>Whether a floor of the castle lights its tab.</summary>
    public static bool HasPoint() =>
        Array.Exists(HomeFeatures.GetInstance().Floors, static floor => floor is { LightsTab: true, IsUnlocked: true, HasRedpoint: true });

    public static bool DestroyBuildingHasPoint() =>
        SystemManagement.IsSystemOpen(SystemIds.DestroyBuilding) && DestroyBuildingSystem.GetInstance().GetCurData().dayFirstRed;
}
