namespace Game.Modes.Fishing;

public sealed partial class RTSFishingIllustration : ArchivesModelBase
{
    /// <summary>Every item ever caught, and whether the player has looked at it in the book.</summary>
    public partial KwdDictionary<int, bool> Data { get; set; }
}
