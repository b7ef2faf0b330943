namespace Game.Modes.Towers;

/// <summary>How a fight in the endless tower ended, as analytics count it.</summary>
public enum TowerResult
{
    Cleared = 1,
    Lost = 2,
    Left = 3,

    /// <summary>Not an end: the weak spots are lost with a hero who falls.</summary>
    HeroFell = 4,
}
