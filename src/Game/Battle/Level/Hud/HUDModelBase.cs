namespace Game.Battle;

/// <summary>What one floating text says, where it starts, and about which unit.</summary>
public readonly record struct HUDModelBase(HUDType hudType, Vector2 position, int spriteID = HUDModelBase.NoSprite)
{
    public const int NoSprite = -1;

    public OperationData Damage { get; init; }

    public bool IsCritical { get; init; }

    public bool IsBlocked { get; init; }

    public bool IsPlainHit => hudType == HUDType.FloatDamageNumber && !IsCritical && !IsBlocked;
}
