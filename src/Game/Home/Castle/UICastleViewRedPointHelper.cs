namespace Game.Home;

public static partial class UICastleViewRedPointHelper
{
    /// <summary>Whether a floor of the castle lights its tab.</summary>
    public static bool HasPoint() =>
        Array.Exists(HomeFeatures.GetInstance().Floors, static floor => floor is { LightsTab: true, IsUnlocked: true, HasRedpoint: true });
}
