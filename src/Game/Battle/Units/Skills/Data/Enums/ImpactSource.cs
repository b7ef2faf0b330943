namespace Game.Battle;

/// <summary>Whose attack power the damage is based on.</summary>
public enum ImpactSource
{
    SELF = 1,
    PARTNERS = 2,
}
