namespace Game.Modes.StarryBase;

/// <summary>An attack that the player's star has suffered.</summary>
public sealed partial class RTSStarryBaseBehavioralData : ArchivesModelBase
{
    public partial string UserID { get; set; } = "";

    /// <summary>An <see cref="eStarryBaseResultType"/>, seen from the player's side.</summary>
    public partial int Result { get; set; }

    public partial int StarID { get; set; }
    public partial long TimeStamp { get; set; }
}
