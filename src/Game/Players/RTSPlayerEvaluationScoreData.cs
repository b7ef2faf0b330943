namespace Game.Players;

/// <summary>The player's answers to the rating prompt.</summary>
public sealed partial class RTSPlayerEvaluationScoreData : ArchivesModelBase
{
    public partial int PopupTimes { get; set; }
    public partial int LastStarNum { get; set; }
    public partial long LastPopupTIme { get; set; }
}
