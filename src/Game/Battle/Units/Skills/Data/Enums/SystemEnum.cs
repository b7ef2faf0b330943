namespace Game.Battle;

/// <summary>The feature that owns a skill and knows its level.</summary>
public enum SystemEnum
{
    ORIGIN = 1,
    ITEM = 2,
    REMAINS = 3,
    ROLE = 4,
    PROFICIENCY = 5,
    TRAIT = 6,
    RING = 7,
    TOY = 8,
    GEM = 9,
    WIND = 10,
    PET = 11,
    TOWER = 12,
    GOD_WEAPON = 13,
    BlocWar = 14,
    UnionBoss = 15,
}
