namespace Game.Battle;

/// <summary>What one floating text says, and where it starts.</summary>
public readonly record struct HUDModelBase(HUDType hudType, Vector2 position)
{
    public OperationData Damage { get; init; }

    public bool IsCritical { get; init; }

    public bool IsBlocked { get; init; }

    public bool IsPlainHit => hudType == HUDType.FloatDamageNumber && !IsCritical && !IsBlocked;
}
