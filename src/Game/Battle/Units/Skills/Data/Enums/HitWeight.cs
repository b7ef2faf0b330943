namespace Game.Battle;

/// <summary>How hard an impact looks; it changes no number.</summary>
public enum HitWeight
{
    Light = 0,
    Medium = 1,
    Heavy = 2,
}
