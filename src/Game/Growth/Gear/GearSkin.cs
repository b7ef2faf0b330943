namespace Game.Growth;

/// <summary>A skin of the wings or of the god weapon as the player has it.</summary>
/// <param name="Star">Below 0 while it is not owned.</param>
/// <param name="Next">What unlocking it or adding a star gives and costs; null at the top.</param>
public sealed record GearSkin(
    int ID,
    RewardLook Look,
    int Star,
    bool IsWorn,
    (int AttributeID, float Value) Bonus,
    (float Value, GearMaterial Price)? Next,
    (int ID, int Level, string Condition) Skill)
{
    public bool IsOwned => Star >= 0;

    public bool CanBeRaised => Next?.Price.IsAffordable == true;
}
