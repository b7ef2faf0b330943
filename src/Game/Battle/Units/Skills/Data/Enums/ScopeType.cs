namespace Game.Battle;

/// <summary>The shape in which a skill looks for targets.</summary>
public enum ScopeType
{
    BOX = 0,
    SCREEN = 1,
    POINT = 2,
    CIRCLE = 3,
}
