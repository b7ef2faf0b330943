namespace Game.Battle;

public sealed partial class RTSExperienceDetails : ArchivesModelBase
{
    public partial int LevelID { get; set; }

    /// <summary>How often the level was passed; 0 when it was only entered.</summary>
    public partial int Count { get; set; }
}
