namespace Game.Core;

/// <summary>The moments of the game flow at which a feature can run a <see cref="GameStepAttribute"/>.</summary>
public enum GamePhase
{
    /// <summary>Once, when the game root is created; nothing is loaded yet.</summary>
    Created,

    /// <summary>Once, in the start sequence before the first frame.</summary>
    Start,

    /// <summary>Every frame from the start sequence on, logged in or not.</summary>
    Frame,

    /// <summary>After each login, once the player's tables are loaded.</summary>
    Initialized,

    /// <summary>After each login, before the intro and the archive load. It runs again after a failed load, without a logout.</summary>
    Ceremony,

    /// <summary>After each archive load: the start-up of every feature, then the first requests and the login pop-ups.</summary>
    StartUp,

    /// <summary>Every frame of the main level and of every mode, before the state's own step.</summary>
    Logic,

    /// <summary>On entering the main level, before the level is launched.</summary>
    LevelEntering,

    /// <summary>On entering the main level, after the level is launched.</summary>
    LevelEntered,

    /// <summary>Every frame of the main level, after the level's own step.</summary>
    LevelFrame,

    /// <summary>On leaving the main level, after the level is released.</summary>
    LevelExited,

    /// <summary>Before each analytics event of a logged-in player: features name their state with <see cref="BISystem.Report"/>.</summary>
    PlayerReport,
}
