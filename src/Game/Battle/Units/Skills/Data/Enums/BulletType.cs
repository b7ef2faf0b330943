namespace Game.Battle;

/// <summary>A MIXED bullet flies in an arc when its way is nearly level.</summary>
public enum BulletType
{
    LINE = 1,
    MIXED = 2,
}
