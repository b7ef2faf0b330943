namespace Game.Modes.Stronghold;

public sealed partial class RTSStrongholdEntity : ArchivesModelBase
{
    public partial RTSTimeAccumulator Coin { get; set; }
    public partial int Id { get; set; }
    public partial int Level { get; set; } = 1;
    public partial bool Unlocked { get; set; }

    /// <summary>The role posted here; 0 for none.</summary>
    public partial int Troop { get; set; }
}
