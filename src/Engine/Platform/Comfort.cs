namespace Engine;

/// <summary>What every player is spared, and what one who is sensitive to motion has asked to be.</summary>
public static class Comfort
{
    static Comfort() => Stage.Resetting += () => (ReducedMotion, LargeFlashes) = (false, new FlashLimit());

    /// <summary>While set, nothing shakes, no shape flashes white and glaring particles are left out or stand still.</summary>
    public static bool ReducedMotion { get; set; }

    /// <summary>Shared by all that is large, which would otherwise take turns in lighting up much of the picture.</summary>
    public static FlashLimit LargeFlashes { get; private set; } = new();
}
