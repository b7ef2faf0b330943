namespace Game.Battle;

/// <summary>Whether a bullet starts at the caster's mount point or falls in on its target.</summary>
public enum StartPosType
{
    DUMMY = 0,
    TARGET = 1,
}
