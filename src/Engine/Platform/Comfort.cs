namespace Engine;

/// <summary>What a player who is sensitive to motion has asked to be spared.</summary>
public static class Comfort
{
    static Comfort() => Stage.Resetting += () => ReducedMotion = false;

    /// <summary>While set, nothing shakes, no shape flashes white and glaring particles are left out or stand still.</summary>
    public static bool ReducedMotion { get; set; }
}
