namespace Game.Modes.Towers;

public sealed partial class RTSConstellationTowerData : ArchivesModelBase
{
    /// <summary>The lineup of each tower.</summary>
    public partial KwdDictionary<int, KwdList<int>> DefaultRoles { get; set; }

    /// <summary>The levels won in each tower.</summary>
    public partial KwdDictionary<int, KwdList<int>> LevelIds { get; set; }

    public partial int ChallengeCoin { get; set; }

    /// <summary>Until the lineup picker has been shown once.</summary>
    public partial bool FirstLogin { get; set; } = true;

    /// <summary>The day of play on which the screen was last opened.</summary>
    public partial int VisitDay { get; set; } = -1;
}
