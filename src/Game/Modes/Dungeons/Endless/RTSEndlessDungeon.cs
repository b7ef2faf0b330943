namespace Game.Modes.Dungeons;

public sealed partial class RTSEndlessDungeon : ArchivesModelBase
{
    /// <summary>The highest completed layer.</summary>
    public partial int LevelID { get; set; } = -1;

    /// <summary>The waves cleared in the layer after it.</summary>
    public partial int Wave { get; set; } = -1;

    public partial int ReceivedLevelID { get; set; } = -1;
    public partial int ReceivedWaveIndex { get; set; } = -1;
    public partial int DailyLevel { get; set; } = -1;
    public partial int DailyWave { get; set; } = -1;
    public partial long DayStamp { get; set; } = -1;
    public partial KwdList<int> DefaultRoles { get; set; }
}
