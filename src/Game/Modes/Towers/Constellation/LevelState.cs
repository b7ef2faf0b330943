namespace Game.Modes.Towers;

/// <summary>Where a level of the constellation tower stands for the player.</summary>
public enum LevelState
{
    None = 0,
    Complete = 1,

    /// <summary>The one won last, which a coin pays again.</summary>
    Sweep = 2,

    Challenge = 3,

    /// <summary>Not reached yet.</summary>
    Unlocked = 4,
}
