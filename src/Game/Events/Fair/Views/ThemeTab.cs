namespace Game.Events.Fair;

/// <summary>The tabs of a theme's main screen.</summary>
public enum ThemeTab
{
    None = -1,
    PassOrSpirits,
    Role,
    Learn,
    TalentTree,
}
