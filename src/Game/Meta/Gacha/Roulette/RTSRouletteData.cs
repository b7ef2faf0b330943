namespace Game.Meta;

public sealed partial class RTSRouletteData : ArchivesModelBase
{
    public partial int TotleNumberOfTurns { get; set; }
    public partial int LastTurnedBirthday { get; set; }
    public partial long LastTurnedTimeStamp { get; set; }
    public partial int TimesOfTurnsInToday { get; set; }

    /// <summary>The slot that was drawn and not yet paid out; 0 for none.</summary>
    public partial int UnpaidSlot { get; set; }
}
