namespace Game.Battle;

/// <summary>One record for every level the player has entered.</summary>
public sealed partial class RTSLevelExperienceData : ArchivesModelBase
{
    public partial KwdDictionary<int, RTSExperienceDetails> Experience { get; set; }
}
