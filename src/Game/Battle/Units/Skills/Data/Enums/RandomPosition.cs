namespace Game.Battle;

/// <summary>The shape within which a bullet's start is scattered.</summary>
public enum RandomPosition
{
    NONE = 1,
    BOX = 2,
    CIRCLE = 3,
}
