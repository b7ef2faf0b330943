namespace Game.Modes.Stronghold;

public sealed partial class RTSStrongholdEntity : ArchivesModelBase
{
    public partial RTSTimeAccumulator Coin { get; set; }
    public partial int Id { get; set; }
    public partial int Level { get; set; }
    public partial bool Unlocked { get; set; }

    /// <summary>Kept for saves alone: the factor that counts is a bound of the accumulator.</summary>
    public partial RTSTimeBound Element { get; set; }

    /// <summary>The role posted here; 0 for none.</summary>
    public partial int Troop { get; set; }
}
