namespace Game.Growth;

/// <summary>A skin of the wings or of the god weapon as the player has it.</summary>
/// <param name="Star">Below 0 while it is not owned.</param>
/// <param name="NextBonus">What unlocking it or adding a star makes of the bonus; null at the top.</param>
/// <param name="Price">That of the next star, or at the top of the last one.</param>
public sealed record GearSkin(
    int ID,
    RewardLook Look,
    int Star,
    bool IsWorn,
    (int AttributeID, float Value) Bonus,
    float? NextBonus,
    GearMaterial Price,
    (int ID, string Icon, int Level, string Condition) Skill)
{
    public bool IsOwned => Star >= 0;

    public bool CanBeRaised => NextBonus != null && Price.IsAffordable;

    /// <summary>The store product that gives the skin outright; empty when there is none.</summary>
    public string Product { get; init; } = "";
}
