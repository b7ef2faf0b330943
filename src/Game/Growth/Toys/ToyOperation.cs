namespace Game.Growth;

/// <summary>What the player did with toys, as the analytics count it.</summary>
public enum ToyOperation
{
    Open = 1,
    Equip,
    LevelUpMax,
    LevelUp,
    OpenMerge,
}
