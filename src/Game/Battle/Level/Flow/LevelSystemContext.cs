namespace Game.Battle;

/// <summary>The two stores that a <see cref="LevelSystem"/> writes.</summary>
public sealed record LevelSystemContext(LevelData LevelData, LevelReminder LevelReminder);
