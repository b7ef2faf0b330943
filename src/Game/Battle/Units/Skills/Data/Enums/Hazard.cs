namespace Game.Battle;

/// <summary>What a summon counts as for the skills that put such things out.</summary>
[Flags]
public enum Hazard
{
    None = 0,
    Flame = 1,
    Trap = 2,
}
