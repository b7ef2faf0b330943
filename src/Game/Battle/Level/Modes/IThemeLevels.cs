/// <summary>The running theme's own chain of levels.</summary>
public interface IThemeLevels
{
    int CurrentEpisodeID { get; set; }

    int CurrentEpisodeMode { get; set; }

    int RoleID { get; }

    /// <summary>When the player last left the theme, in seconds of the game's clock; 0 if never.</summary>
    long LastLeaveTime { get; set; }

    /// <summary>Whether one of the theme's growth screens covers the street.</summary>
    bool IsShowingOwnScreen { get; }

    void ReportPassedLevel();
}
