namespace Game.Events.Fair;

/// <summary>One part of a theme's pass.</summary>
[Table("activity_theme_stage")]
public sealed record ActivityThemeStage(int Id, string StageName);
