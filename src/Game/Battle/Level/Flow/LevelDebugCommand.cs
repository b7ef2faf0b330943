namespace Game.Battle;

/// <summary>The first argument of the level's debug message.</summary>
public enum LevelDebugCommand
{
    SkipLevel = 0,
    Judge = 1,
    Pause = 2,
    GoTo = 100,
}
