namespace Game.Modes.Manor;

/// <summary>The boost squares: each offers a multiplier, which flies to a building and raises its next rent.</summary>
public static class ManorSuperDoublingGPController
{
    private const float FlightUnitsPerSecond = 6.8f;
    private const float LeastFlightSeconds = 1.68f;

    public static int GetRandomMagnification() =>
        BaseConfig.Ints(ManorConfig.Doubling)[WeightedDraw.Index(BaseConfig.Ints(ManorConfig.Doubling, 2))];

    /// <summary>How long a multiplier flies from its square to a building.</summary>
    public static float FlightSeconds(RTSManorItem from, RTSManorItem to)
    {
        var way = ManorMap.GetCellCenterWorld(to.Cell()) - ManorMap.GetCellCenterWorld(from.Cell());
        return Math.Max(LeastFlightSeconds, way.Length() / ManorMap.UnitPixels / FlightUnitsPerSecond);
    }

    /// <summary>Moves the square's multiplier to a building that has none, and draws the next; null when every building has one.</summary>
    public static RTSManorItem? Boost(RTSManorItem square)
    {
        var free = ManorHelper.Buildings.Where(building => building.SuperDoubling <= 1).ToList();
        if (free.Count == 0)
        {
            return null;
        }

        var target = Rng.Pick(free);
        target.SuperDoubling = square.SuperDoubling * ManorSystem.GetInstance().ODDS;
        square.SuperDoubling = GetRandomMagnification();
        return target;
    }
}
