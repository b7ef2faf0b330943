namespace Game.Battle;

/// <summary>How all houses break. Lengths are world units.</summary>
[Table("building_config")]
public sealed record Fracture2DConfiguration(
    int ID,
    float Gravity,
    float FoundationMass,
    float BearingWallMass,
    float BreakTorque,
    float DestructivePower,
    float Damping,
    float Component,
    float Ruin,
    float[] Direction,
    float[] BlowRange,
    float Range,
    float Interval,
    float CriticalPoint,
    int Count,
    int ResidueCount,
    float ResidueCriticalPoint,
    float[] ElementStage)
{
    /// <summary>The way a blow drives a piece.</summary>
    public Vector2 Push => new(Direction[0], Direction[1]);
}
